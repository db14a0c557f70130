import { circle, createIcon } from './createIcon';

const medal = (rank: string, color: string) =>
  createIcon({
    width: 25,
    height: 33,
    color,
    solid: 'M3 .75h6L12.5 6 16 .75h6L17.8 8.6a13.2 13.2 0 0 0-10.6 0z' + circle(12.5, 21, 11.25) + rank,
  });

/** The first three ranks of a leaderboard, each with its number cut out. */
export const medals = {
  MedalGold: medal('M11.5 15.5h2.6v11h-2.7v-7.75l-2 1.15-1.15-2.1z', '#FFAF00'),
  MedalSilver: medal(
    'M8.9 19.15a3.6 3.6 0 0 1 7.2 0c0 2.3-1.7 3.6-3.5 5.05h3.6v2.35H8.8v-2.1c2.6-2.2 4.9-3.7 4.9-5.3a1.25 1.25 0 0 0-2.5 0z',
    '#949494',
  ),
  MedalBronze: medal(
    'M8.95 18.5a3.5 3.5 0 0 1 7-.1c0 1.1-.5 2-1.3 2.5 1 .5 1.6 1.5 1.6 2.7a3.7 3.7 0 0 1-7.4 0h2.4a1.3 1.3 0 1 0 1.3-1.4h-.9V20h.8a1.15 1.15 0 1 0-1.1-1.5z',
    '#9B5E25',
  ),
};
