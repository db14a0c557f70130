import type { Shades } from './colours';

const escaped = (text: string) => text.replace(/[&<>]/g, (sign) => `&#${sign.charCodeAt(0)};`);

/** A drawing; `fill="url(#ground)"` runs from the bright to the dark side of its colour. */
export function frame(text: string, width: number, height: number, { bright, base, dark }: Shades, content: string[]) {
  return [
    `<svg xmlns="http://www.w3.org/2000/svg" width="${width}" height="${height}" viewBox="0 0 ${width} ${height}">`,
    `<title>${escaped(text)}</title>`,
    `<defs><linearGradient id="ground" x1="0" y1="0" x2="1" y2="1"><stop stop-color="${bright}"/>`,
    `<stop offset=".55" stop-color="${base}"/><stop offset="1" stop-color="${dark}"/></linearGradient></defs>`,
    ...content,
    '</svg>',
  ].join('');
}

export const filled = (width: number, height: number) =>
  `<rect width="${width}" height="${height}" fill="url(#ground)"/>`;
