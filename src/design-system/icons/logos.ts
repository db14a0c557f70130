import { circle, createIcon } from './createIcon';

/** The Q of all three logos: a ring, and a tag for its tail. */
const mark =
  'M20.87 15.39a9.5 9.5 0 1 0-5.48 5.48l-3.4-3.4a5.47 5.47 0 1 1 5.48-5.48zM13.32 13.32h3.69l4.49 4.49v3.69h-3.69l-4.49-4.49z';

/** In the units of the member card, which draws the same word. */
export const wordMark =
  'M27.06 19.8a8.25 8.25 0 1 0-4.76 4.76l-2.96-2.96a4.75 4.75 0 1 1 4.76-4.76zM20.5 18h3.2l3.9 3.9v3.2h-3.2l-3.9-3.9z' +
  'M29.7 13.1h3.1v6.6a2.3 2.3 0 0 0 4.6 0v-6.6h3.1v6.6a5.4 5.4 0 0 1-10.8 0z' +
  'M42.6 19.1a6 6 0 1 0 12 0 6 6 0 1 0-12 0zM45.7 19.1a2.9 2.9 0 1 0 5.8 0 2.9 2.9 0 1 0-5.8 0z' +
  'M56.8 25.1v-6.4a5.6 5.6 0 0 1 5.6-5.6h1.4v3.1h-1.4a2.5 2.5 0 0 0-2.5 2.5v6.4z' +
  'M65.2 13.1h3.45l2.35 7.9 2.35-7.9h3.45l-3.9 12h-3.8z' +
  'M90.09 20.25a6 6 0 1 0-1.29 2.71l-2.38-2a2.9 2.9 0 0 1-4.88-.71zM81.54 17.95a2.9 2.9 0 0 1 5.32 0z' +
  'M91.8 13.1h3.7l2.1 3.85 2.1-3.85h3.7l-3.85 6 3.85 6h-3.7l-2.1-3.85-2.1 3.85h-3.7l3.85-6z';

export const logos = {
  QuorvexLogo: createIcon({ width: 168, height: 30, viewBox: '11.1 8.6 92.3 16.5', solid: wordMark }),
  QuorvexRoundLogo: createIcon({
    width: 50,
    height: 50,
    viewBox: '-5.5 -5.5 35 35',
    solid: circle(12, 12, 17.5) + mark,
  }),
  QuorvexIcon: createIcon({ solid: mark }),
};
