/** Breaks a text between its words. A word that is too long by itself stands alone. */
export function getWrappedLines(text: string, measure: (text: string) => number, greatestWidth: number): string[] {
  const lines: string[] = [];
  for (const word of text.split(/\s+/).filter(Boolean)) {
    const longer = `${lines.at(-1)} ${word}`;
    if (lines.length > 0 && measure(longer) <= greatestWidth) lines[lines.length - 1] = longer;
    else lines.push(word);
  }
  return lines;
}
