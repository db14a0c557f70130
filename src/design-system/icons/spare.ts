import { circle, createIcon } from './createIcon';

/** Ready to use, but no screen shows them yet. */
export const spare = {
  AccessPattern: createIcon({
    line: 'M5.5 5.5v13H12V12l6.5-6.5',
    solid: [5.5, 12, 18.5].flatMap((x) => [5.5, 12, 18.5].map((y) => circle(x, y, 1.6))).join(''),
  }),
  BookmarkIcon: createIcon({ line: 'M6 5.5a2.25 2.25 0 0 1 2.25-2.25h7.5A2.25 2.25 0 0 1 18 5.5v15.25l-6-4-6 4z' }),
  EditPencilIcon: createIcon({
    line: 'M3.5 20.5l1.1-4.75L16 4.35a2.1 2.1 0 0 1 3 0l.65.65a2.1 2.1 0 0 1 0 3L8.25 19.4zM13.75 6.6l3.65 3.65',
  }),
  AZIcon: createIcon({
    line: 'M3.25 10.5L6.5 3l3.25 7.5M4.25 8.25h4.5M3.75 13.75h5.5l-5.5 7h5.5M17 3.5v16.75M13.25 16.5L17 20.25l3.75-3.75',
  }),
  PhotoAddIcon: createIcon({
    line: 'M12.5 4.25h-7A2.25 2.25 0 0 0 3.25 6.5v12a2.25 2.25 0 0 0 2.25 2.25h12a2.25 2.25 0 0 0 2.25-2.25v-7M3.5 17l4.2-4.1a1.75 1.75 0 0 1 2.5 0l7.3 7.4M18.5 2.75v6M15.5 5.75h6',
  }),
  PuzzleIcon: createIcon({
    line: 'M4 8.5h4.4a2.4 2.4 0 1 1 3.7 0h4.4v4.4a2.4 2.4 0 1 1 0 3.7v4.4H4v-4.4a2.4 2.4 0 1 0 0-3.7z',
  }),
  Id: createIcon({
    line:
      'M4.75 4.75h14.5A2.25 2.25 0 0 1 21.5 7v10a2.25 2.25 0 0 1-2.25 2.25H4.75A2.25 2.25 0 0 1 2.5 17V7a2.25 2.25 0 0 1 2.25-2.25zM5.75 15.75c.3-1.6 1.4-2.4 3-2.4s2.7.8 3 2.4M15 10h3.25M15 14h3.25' +
      circle(8.75, 9.75, 1.75),
  }),
  HomeIcon: createIcon({
    line: 'M3 11l9-7.5 9 7.5M5.5 9v9.25a2.25 2.25 0 0 0 2.25 2.25h8.5a2.25 2.25 0 0 0 2.25-2.25V9M9.5 20.5v-4.25a2.5 2.5 0 0 1 5 0v4.25',
  }),
  Meditate: createIcon({
    line:
      circle(12, 5, 2.25) +
      'M3.75 15.25l3.25-.75 2.1-3.4a3.4 3.4 0 0 1 5.8 0l2.1 3.4 3.25.75M9.5 13.75v2.5l-4.6 1.4a1.45 1.45 0 0 0 .45 2.85h7.4l3.5-1.75M14.5 13.75v2.5l4.6 1.4a1.45 1.45 0 0 1-.45 2.85H16.5',
  }),
};
