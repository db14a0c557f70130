/** The picture in the part "photo" of a multipart body. */
export function photoOf(body: Buffer, contentType = '') {
  const boundary = /boundary="?([^";]+)"?/.exec(contentType)?.[1];
  if (!boundary) return null;

  const delimiter = Buffer.from(`\r\n--${boundary}`);
  // The first delimiter has no line break before it.
  const whole = Buffer.concat([Buffer.from('\r\n'), body]);
  for (let start = whole.indexOf(delimiter); start >= 0;) {
    const end = whole.indexOf(delimiter, start + delimiter.length);
    if (end < 0) return null;
    const part = whole.subarray(start + delimiter.length, end);
    const headEnd = part.indexOf('\r\n\r\n');
    const head = part.subarray(0, headEnd).toString();
    const type = /content-type: *(image\/[^\r\n;]+)/i.exec(head)?.[1];
    if (type && /name="photo"/.test(head) && /filename=/.test(head)) {
      return { type, content: part.subarray(headEnd + 4) };
    }
    start = end;
  }
  return null;
}
