import { wordMark } from '@/design-system/icons';

/** A full circle, as part of a path. */
const circle = (x: number, y: number, radius: number) =>
  `M${x - radius} ${y}a${radius} ${radius} 0 1 0 ${2 * radius} 0a${radius} ${radius} 0 1 0 ${-2 * radius} 0z`;

/** Seven nested chevrons that point to the right. */
export const OPPORTUNITY_PATH = Array.from(
  { length: 7 },
  (_, position) => `M${0.27 + 4.5 * position} -19h2.4l28 52.5-28 52.5h-2.4l28-52.5z`,
).join('');

/** A quarter of a ring. */
export const COMMUNITY_PATH = 'M0 52A55 52 0 0 1 55 0V23A32 29 0 0 0 23 52z';

export const CHECK_PATH = circle(10, 10, 7.6) + 'M8.85 13.35L5.6 10.1l1.15-1.15 2.1 2.1 4.4-4.4L14.4 7.8z';

export const QUORVEX_PATH = wordMark;

/** "iD", cut out of a square. */
export const ID_PATH =
  'M113.9 8.3h10.7a3 3 0 0 1 3 3V22a3 3 0 0 1-3 3h-10.7a3 3 0 0 1-3-3V11.3a3 3 0 0 1 3-3z' +
  circle(115.2, 12.9, 1.25) +
  'M114.1 15.4h2.2v5.9h-2.2z' +
  'M118.2 11.7h2.2a4.8 4.8 0 0 1 0 9.6h-2.2zM120.4 13.9v5.2a2.6 2.6 0 0 0 0-5.2z';

/** The outline of a camera with room for a sign at its foot, its lens, and a plus in a circle, on a grid of 40. */
export const CAMERA_PATH =
  'M25 33.8H7.8a4 4 0 0 1-4-4V14.9a4 4 0 0 1 4-4h4.1l2-2.9a2 2 0 0 1 1.6-.8h9a2 2 0 0 1 1.6.8l2 2.9h4.1a4 4 0 0 1 4 4' +
  'V20h-2.4v-5.1a1.6 1.6 0 0 0-1.6-1.6h-5.4l-2.7-3.7h-8.2l-2.7 3.7H7.8a1.6 1.6 0 0 0-1.6 1.6v14.9a1.6 1.6 0 0 0 1.6 1.6H25z';
export const PERSON_CIRCLE_PATH = circle(20, 21, 6.3) + circle(20, 21, 3.9);
export const ADD_CIRCLE_PATH = circle(32.4, 27.4, 6.4) + 'M31.3 23.8h2.2v2.5H36v2.2h-2.5V31h-2.2v-2.5h-2.5v-2.2h2.5z';

export const PENCIL_PATH =
  'M12 28l1.2-5.5 8.6-8.6 4.3 4.3-8.6 8.6zM23.1 12.6l.8-.8a2.8 2.8 0 0 1 4 0l.4.4a2.8 2.8 0 0 1 0 3.9l-.9.8z';
