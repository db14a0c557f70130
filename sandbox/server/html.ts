export class Html {
  constructor(readonly text: string) {}
  toString() {
    return this.text;
  }
}

type Piece = string | number | Html | null | Piece[];

const ESCAPES: Record<string, string> = { '&': '&amp;', '<': '&lt;', '>': '&gt;', '"': '&quot;', "'": '&#39;' };

const render = (piece: Piece): string => {
  if (piece instanceof Html) return piece.text;
  if (Array.isArray(piece)) return piece.map(render).join('');
  return String(piece ?? '').replace(/[&<>"']/g, (sign) => ESCAPES[sign]!);
};

/** Escapes every value but what was itself made by `html`. */
export const html = (texts: TemplateStringsArray, ...pieces: Piece[]) =>
  new Html(texts.map((text, index) => text + (index < pieces.length ? render(pieces[index]!) : '')).join(''));

const STYLE = new Html(`
  :root { color-scheme: light; font: 16px/1.5 system-ui, sans-serif; color: #1d2433; background: #f6f5ee; }
  body { max-width: 40rem; margin: 0 auto; padding: 1.5rem 1rem 3rem; overflow-wrap: anywhere; }
  h1 { font-size: 1.5rem; line-height: 1.25; margin: 0 0 0.5rem; }
  h2 { font-size: 1rem; margin: 1.5rem 0 0.5rem; }
  p { margin: 0 0 1rem; }
  a { color: #004b32; }
  dl { display: grid; grid-template-columns: max-content 1fr; gap: 0.25rem 1rem; margin: 0; }
  dt { color: #5b6475; }
  dd { margin: 0; }
  button, .button { display: block; width: 100%; box-sizing: border-box; margin: 0 0 0.5rem; padding: 0.75rem 1rem;
    font: inherit; text-align: left; text-decoration: none; color: inherit; background: #fff;
    border: 1px solid #d8d6c9; border-radius: 0.75rem; cursor: pointer; }
  button:hover, .button:hover { border-color: #004b32; }
  small { display: block; color: #5b6475; }
  label { display: block; margin: 0 0 1rem; font-weight: 600; }
  input { display: block; width: 100%; box-sizing: border-box; margin-top: 0.25rem; padding: 0.75rem 1rem;
    font: inherit; font-weight: 400; border: 1px solid #8a8f9c; border-radius: 0.75rem; }
  .main { text-align: center; font-weight: 600; color: #fff; background: #1343de; border-color: #1343de; }
  #board { position: relative; height: 18rem; background: #fff; border-radius: 0.75rem; overflow: hidden; }
  #bean { position: absolute; width: 3.5rem; height: 3.5rem; background: #7a4b2a; border-radius: 60% 40%; }
  details { margin-top: 3rem; color: #5b6475; }
  summary { margin-bottom: 1rem; cursor: pointer; }
`);

export const page = (title: string, content: Html) =>
  html`<!doctype html>
    <html lang="en">
      <head>
        <meta charset="utf-8" />
        <meta name="viewport" content="width=device-width, initial-scale=1" />
        <title>${title}</title>
        <style>
          ${STYLE}
        </style>
      </head>
      <body>
        ${content}
      </body>
    </html> `.text;
