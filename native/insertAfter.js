/** Adds lines to a generated file. A new version of the toolkit may write it differently, which must not go unseen. */
function insertAfter(text, line, addition) {
  if (!text.includes(`${line}\n`)) throw new Error(`The generated Android project has no line "${line}" any more.`);
  return text.replace(`${line}\n`, `${line}\n${addition}`);
}

module.exports = { insertAfter };
