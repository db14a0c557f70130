import type { Shades } from './colours';
import { GOLD, line, WHITE } from './motifs/paints';

/** Gives numbers below a limit, the same ones for the same picture. */
export type Chance = (below: number) => number;

/** What a thing stands before, on a ground of 840 by 600. */
const backdrops: ((shades: Shades, turn: number) => string[])[] = [
  ({ soft }) => [
    `<circle cx="420" cy="290" r="330" fill="${soft}" opacity=".22"/>`,
    `<circle cx="420" cy="290" r="235" fill="${soft}" opacity=".5"/>`,
  ],
  ({ soft, dark }) => [
    `<circle cx="560" cy="190" r="150" fill="${soft}" opacity=".6"/>`,
    `<path d="M0 430C150 330 300 350 430 420S700 500 840 390V600H0Z" fill="${dark}" opacity=".55"/>`,
    `<path d="M0 520C160 430 330 470 470 500S720 540 840 470V600H0Z" fill="${dark}"/>`,
  ],
  ({ soft }, turn) => [
    `<g fill="${soft}" opacity=".26" transform="rotate(${turn} 420 290)">`,
    ...[0, 30, 60, 90, 120, 150].map(
      (angle) => `<path d="M380-420H460L420 290 460 1000H380L420 290Z" transform="rotate(${angle} 420 290)"/>`,
    ),
    `</g><circle cx="420" cy="290" r="205" fill="${soft}" opacity=".65"/>`,
  ],
  ({ soft, dark }) => [
    `<path d="M190 600V320a230 230 0 0 1 460 0V600Z" fill="${soft}" opacity=".6"/>`,
    `<path d="M250 600V330a170 170 0 0 1 340 0V600Z" fill="${soft}" opacity=".45"/>`,
    `<rect y="500" width="840" height="100" fill="${dark}"/>`,
  ],
  ({ soft, dark }) => [
    `<g transform="rotate(-28 420 300)">`,
    `<rect x="-120" y="120" width="800" height="130" rx="65" fill="${soft}" opacity=".5"/>`,
    `<rect x="180" y="280" width="900" height="130" rx="65" fill="${soft}" opacity=".3"/>`,
    `<rect x="-220" y="440" width="760" height="130" rx="65" fill="${dark}" opacity=".6"/></g>`,
  ],
];

export const drawBackdrop = (shades: Shades, chance: Chance) =>
  backdrops[chance(backdrops.length)]?.(shades, chance(30)).join('') ?? '';

const crumbs = [
  (colour: string) => `<circle r="11" fill="${colour}"/>`,
  (colour: string) => `<circle r="12" fill="none" stroke="${colour}" stroke-width="6"/>`,
  (colour: string) => `<path d="M-13 0H13M0-13V13" ${line(colour, 7)}/>`,
  (colour: string) => `<path d="M0-18C2-5 5-2 18 0 5 2 2 5 0 18-2 5-5 2-18 0-5-2-2-5 0-18Z" fill="${colour}"/>`,
  (colour: string) => `<path d="M-20 0q10-14 20 0t20 0" ${line(colour, 7)}/>`,
];

const CRUMB_PLACES = [
  [150, 120],
  [230, 210],
  [690, 130],
  [630, 80],
  [160, 380],
  [680, 370],
  [90, 250],
  [750, 250],
];

/** Small bright things in the air around the subject. */
export function scatterCrumbs({ spark, pale }: Shades, chance: Chance) {
  return CRUMB_PLACES.filter(() => chance(4) > 0)
    .map(([x = 0, y = 0], index) => {
      const crumb = crumbs[chance(crumbs.length)]?.([spark, pale, GOLD][index % 3] ?? WHITE);
      const place = `translate(${x + chance(50) - 25} ${y + chance(50) - 25}) rotate(${chance(90)})`;
      return `<g transform="${place}" opacity=".9">${crumb}</g>`;
    })
    .join('');
}
