import texts from '../../src/locales/tables/en-GB.json';
import type { Sight } from './look';

const namespaces = new Set(Object.keys(texts).map((key) => key.split('.')[0]));

/** What no text may hold. */
const SLIPS: [name: string, pattern: RegExp][] = [
  ['the name of a text', new RegExp(`\\b(${[...namespaces].join('|')})\\.\\w`)],
  ['a brace', /[{}]/],
  ['a tag', /<\/?\w+[^>]*>/],
  ['a missing value', /\b(undefined|null|NaN)\b|\[object /],
];

/** What a member would say of a screen at which they have waited long enough. */
export function complaintsAbout({ texts: seen, hasWords, hasWayOn, hasWayBack, isLoading, cutOff }: Sight) {
  const slips = SLIPS.flatMap(([name, pattern]) =>
    seen.filter((text) => pattern.test(text)).map((text) => `${name}: ${text}`),
  );
  return [
    ...(isLoading ? ['It never ends to load.'] : []),
    ...(hasWords ? [] : ['There is nothing to read.']),
    ...(hasWayOn ? [] : ['There is no way on.']),
    ...(hasWayBack ? [] : ['Nothing leads back.']),
    ...cutOff.map((text) => `It is cut off: ${text}`),
    ...slips,
  ];
}
