import { circle, createIcon } from './createIcon';

const ring = circle(12, 12, 9.25);

/** Marks that confirm, explain or warn. */
export const marks = {
  CheckIcon: createIcon({ width: 14, height: 10, line: 'M1.5 5.25L5 8.75 12.5 1.25' }),
  TickIcon: createIcon({ line: 'M4.25 12.75l5 5L19.75 7' }),
  TickContainedIcon: createIcon({ line: ring + 'M7.75 12.4l2.9 2.9 5.6-6.1' }),
  CheckFilled: createIcon({
    solid:
      circle(12, 12, 10) +
      'M8.67 11.73l2 2 4.63-5.07a.95.95 0 0 1 1.4 1.28l-5.3 5.8a.95.95 0 0 1-1.37.03l-2.7-2.7a.95.95 0 0 1 1.34-1.34z',
  }),
  ExclamationIcon: createIcon({ line: ring + 'M12 7v5.75', solid: circle(12, 16.4, 1.15) }),
  InfoIcon: createIcon({ line: ring + 'M12 11.25V17', solid: circle(12, 7.6, 1.15) }),
  HelpIcon: createIcon({
    line: ring + 'M9.1 9.5a2.9 2.9 0 1 1 4.5 2.4c-1 .65-1.6 1.1-1.6 2.1',
    solid: circle(12, 17, 1.15),
  }),
  ExpiredIcon: createIcon({
    line: 'M5.5 3.25h13M5.5 20.75h13M7 3.25v3.5c0 2.6 3.25 3.6 3.25 5.25S7 14.65 7 17.25v3.5M17 3.25v3.5c0 2.6-3.25 3.6-3.25 5.25S17 14.65 17 17.25v3.5',
    solid: 'M8.75 19.5v-1.25c0-1.6 1.4-2.5 3.25-2.5s3.25.9 3.25 2.5v1.25z',
  }),
};
