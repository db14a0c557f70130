import { createHash } from 'node:crypto';

import { drawBackdrop, scatterCrumbs, type Chance } from './backdrops';
import { shadesOf, type Shades } from './colours';
import { filled, frame } from './frame';
import { letterWithin } from './lettering';
import { drawLogo } from './logo';
import { motifs } from './motifs';
import { WHITE, type Motif } from './motifs/paints';

/** Words that mean a thing there is a drawing of. */
const MEANINGS = new Map<string, keyof typeof motifs>([
  ['about', 'friends'],
  ['hello', 'friends'],
  ['reminder', 'phone'],
  ['win', 'gift'],
  ['big', 'tag'],
  ['friday', 'tag'],
  ['spring', 'flower'],
  ['summer', 'sun'],
  ['autumn', 'leaf'],
  ['green', 'leaf'],
  ['winter', 'snowflake'],
  ['freshers', 'friends'],
  ['exam', 'mortarboard'],
  ['future', 'plane'],
  ['travel', 'plane'],
  ['cosy', 'candle'],
  ['move', 'house'],
  ['minute', 'clock'],
  ['food', 'burger'],
  ['fashion', 'dress'],
  ['wallet', 'card'],
]);

/** The same text gives the same picture every time. */
function chanceOf(text: string): Chance {
  const bytes = createHash('sha1').update(text).digest();
  let at = 0;
  return (below) => (bytes[at++ % bytes.length] ?? 0) % below;
}

function motifOf(text: string): Motif | undefined {
  const known = new Map<string, Motif>(Object.entries(motifs));
  const words = text.toLowerCase().split(/[^\p{L}]+/u);
  return words.map((word) => known.get(word) ?? known.get(MEANINGS.get(word) ?? '')).find(Boolean);
}

const SHADOW = '#1B1030';

const standing = (motif: Motif, shades: Shades, y: number, scale: number) =>
  `<ellipse cx="420" cy="${y + 96 * scale}" rx="${92 * scale}" ry="${12 * scale}" fill="${SHADOW}" opacity=".2"/>` +
  `<g transform="translate(420 ${y}) scale(${scale})">${motif(shades)}</g>`;

/** Cards cut the sides or the top and bottom off, so all that matters stands within a square in the middle. */
const SAFE_WIDTH = 480;

function lettered(text: string, { isLight, ink }: Shades, y: number, size: number) {
  const word = letterWithin(text, size, SAFE_WIDTH);
  const place = `transform="translate(${420 - word.width / 2} ${y + word.size * 0.35})" d="${word.path}"`;
  if (isLight) return `<path ${place} fill="${ink}"/>`;
  const edge = `stroke="${SHADOW}" stroke-width="6" stroke-linejoin="round" opacity=".25"`;
  return `<path ${place} ${edge}/><path ${place} fill="${WHITE}"/>`;
}

function subjectOf(text: string, shades: Shades) {
  const motif = motifOf(text);
  if (!motif) return lettered(text, shades, 290, 150);
  if (text === text.toLowerCase()) return standing(motif, shades, 275, 2);
  return standing(motif, shades, 225, 1.45) + lettered(text, shades, 452, 112);
}

/** Stands on the page itself, without a ground of its own: the tall pictures of the welcome journey. */
function drawCutOut(colour: string, text: string, motif: Motif) {
  const shades = shadesOf(colour);
  return frame(text, 594, 776, shades, [
    '<path d="M60 716V297a237 237 0 0 1 474 0V716a40 40 0 0 1-40 40H100a40 40 0 0 1-40-40Z" fill="url(#ground)"/>',
    `<circle cx="297" cy="330" r="190" fill="${shades.pale}" opacity=".6"/><g transform="translate(-123 160)">`,
    scatterCrumbs(shades, chanceOf(text)),
    standing(motif, shades, 240, 2.2),
    '</g>',
  ]);
}

/** Places, sizes and turns of the things on a banner. */
const ROW: [number, number, number, number][] = [
  [90, 175, 0.85, -14],
  [330, 120, 0.7, 10],
  [600, 150, 1.2, 0],
  [870, 185, 0.7, -10],
  [1110, 125, 0.85, 14],
];

/** Four times as wide as high, for the head of a page that shows its title elsewhere. */
export function drawBanner(colour: string, text: string): string {
  const shades = shadesOf(colour);
  const thing = `<circle r="122" fill="${shades.soft}" opacity=".3"/>${motifOf(text)?.(shades) ?? ''}`;
  const row = ROW.map(
    ([x, y, scale, turn]) => `<g transform="translate(${x} ${y}) scale(${scale}) rotate(${turn})">${thing}</g>`,
  );
  return frame(text, 1200, 300, shades, [filled(1200, 300), ...row]);
}

const CUT_OUTS = ['hello', 'reminder', 'done'];

/**
 * A thing in small letters ("coffee") is drawn alone, since the app writes its own words over such pictures.
 * Any other text is lettered, beneath the thing it speaks of when there is one; one or two letters are a brand's logo.
 */
export function drawPicture(colour: string, text: string): string {
  if ([...text].length <= 2) return drawLogo(colour, text);
  const motif = motifOf(text);
  if (motif && CUT_OUTS.includes(text)) return drawCutOut(colour, text, motif);
  const shades = shadesOf(colour);
  const chance = chanceOf(colour + text);
  return frame(text, 840, 600, shades, [
    filled(840, 600),
    drawBackdrop(shades, chance),
    scatterCrumbs(shades, chance),
    subjectOf(text, shades),
  ]);
}
