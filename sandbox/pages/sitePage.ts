import { html, type Html, page } from '../server/html';
import type { Answer, Call } from '../server/route';

interface Content {
  title: string;
  /** What a visitor sees of the page. All else is for testers then, and lies under a fold. */
  greeting?: Html;
  /** By label: an address to follow. */
  links?: Record<string, string>;
  /** By label: a script, such as `window.close()`. */
  buttons?: Record<string, string>;
  more?: Html;
}

const table = (entries: Iterable<[string, string]>) => {
  const rows = [...entries].map(
    ([name, value]) =>
      html`<dt>${name}</dt>
        <dd>${value}</dd>`,
  );
  return rows.length ? html`<dl>${rows}</dl>` : html`<p>None.</p>`;
};

/** A page that shows how it was asked. */
export function sitePage(call: Call, { title, greeting, links = {}, buttons = {}, more = html`` }: Content): Answer {
  const address = call.fill(`{${call.host}}`) + call.path;
  const forTesters = html`<p>${address}</p>
    ${Object.entries(buttons).map(([label, script]) => html`<button type="button" onclick="${script}">${label}</button>`)}
    ${Object.entries(links).map(([label, target]) => html`<a class="button" href="${target}">${label}</a>`)} ${more}
    <h2>Query</h2>
    ${table(call.query)}
    <h2>Cookies</h2>
    ${table(Object.entries(call.cookies))}`;
  return {
    body: page(
      title,
      html`<script src="/bridge.js"></script>
        <script src="/site.js"></script>
        <h1>${title}</h1>
        ${greeting ?? null}
        <p id="notice" role="status"></p>
        ${
          greeting
            ? html`<details>
                <summary>For testers</summary>
                ${forTesters}
              </details>`
            : forTesters
        }`,
    ),
  };
}
