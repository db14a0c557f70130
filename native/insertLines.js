/** Puts lines beside one of a generated file. A new version of the toolkit may write it differently, which must not go unseen. */
function insertBeside(text, line, inserted) {
  if (!text.includes(`${line}\n`)) throw new Error(`The generated Android project has no line "${line}" any more.`);
  return text.replace(`${line}\n`, () => inserted);
}

const insertAfter = (text, line, addition) => insertBeside(text, line, `${line}\n${addition}`);
const insertBefore = (text, line, addition) => insertBeside(text, line, `${addition}${line}\n`);

module.exports = { insertAfter, insertBefore };
