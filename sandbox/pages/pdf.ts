const LINE_LENGTH = 78;

/** Signs that the document's own typeface has, by their byte. */
const bytesOf = (text: string) =>
  Buffer.from(text.replaceAll('’', "'"), 'latin1')
    .toString('latin1')
    .replace(/[\\()]/g, '\\$&');

const linesOf = (paragraph: string) => paragraph.match(new RegExp(`.{1,${LINE_LENGTH}}(?:\\s|$)`, 'g')) ?? [];

/** A document of one page. */
export function drawPdf(title: string, paragraphs: string[]): Buffer {
  const lines = paragraphs.flatMap((paragraph) => [...linesOf(paragraph), '']);
  const text = [
    'BT 56 770 Td 17 TL',
    `/F1 20 Tf (${bytesOf(title)}) Tj T* T* /F1 11 Tf`,
    ...lines.map((line) => `(${bytesOf(line.trim())}) Tj T*`),
    'ET',
  ].join('\n');
  const objects = [
    '<</Type/Catalog/Pages 2 0 R>>',
    '<</Type/Pages/Kids[3 0 R]/Count 1>>',
    '<</Type/Page/Parent 2 0 R/MediaBox[0 0 595 842]/Resources<</Font<</F1 4 0 R>>>>/Contents 5 0 R>>',
    '<</Type/Font/Subtype/Type1/BaseFont/Helvetica/Encoding/WinAnsiEncoding>>',
    `<</Length ${text.length}>>stream\n${text}\nendstream`,
  ];

  let file = '%PDF-1.4\n';
  const places = objects.map((object, index) => {
    const place = file.length;
    file += `${index + 1} 0 obj\n${object}\nendobj\n`;
    return `${String(place).padStart(10, '0')} 00000 n \n`;
  });
  const size = objects.length + 1;
  const table = `xref\n0 ${size}\n0000000000 65535 f \n${places.join('')}`;
  return Buffer.from(`${file}${table}trailer<</Size ${size}/Root 1 0 R>>\nstartxref\n${file.length}\n%%EOF`, 'latin1');
}
