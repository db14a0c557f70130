import { circle, createIcon, type Icon } from './createIcon';

/** Kinds of benefits. */
export const categories = {
  Hungry: createIcon({
    line: 'M5 3.25V8a3 3 0 0 0 6 0V3.25M8 3.25v17.5M16.25 20.75V3.25c2.5.9 3.25 3.75 3.25 6.75 0 2.25-.75 3.75-3.25 3.75',
  }),
  Travel: createIcon({
    line: 'M18.47 5.53c.78.78.25 2.23-.88 3.36l-3.01 3 1.77 8.84-1.59 1.59-3.71-6.89-3.54 2.83.53 3-1.06 1.06-1.94-3.36-3.36-1.94 1.06-1.06 3 .53 2.83-3.54-6.89-3.71 1.59-1.59 8.84 1.77 3-3.01c1.13-1.13 2.58-1.66 3.36-.88z',
  }),
  CoatHangerIcon: createIcon({
    line: 'M9.5 6.25a2.5 2.5 0 1 1 3.7 2.2c-.75.4-1.2.9-1.2 1.7v.6M12 10.75l-8.6 6a1.3 1.3 0 0 0 .75 2.35h15.7a1.3 1.3 0 0 0 .75-2.35z',
  }),
  MirrorComb: createIcon({
    line:
      circle(7.75, 8.25, 5) +
      'M6.5 13.25v6.25a1.25 1.25 0 0 0 2.5 0v-6.25M5.5 8.25A2.25 2.25 0 0 1 7.75 6M16.75 3.75h4v16.5h-4M16.75 7.05h4M16.75 10.35h4M16.75 13.65h4M16.75 16.95h4',
  }),
  Dumbbell: createIcon({
    line: 'M8.25 12h7.5M5.25 6.25h1.5a1.5 1.5 0 0 1 1.5 1.5v8.5a1.5 1.5 0 0 1-1.5 1.5h-1.5zM18.75 6.25h-1.5a1.5 1.5 0 0 0-1.5 1.5v8.5a1.5 1.5 0 0 0 1.5 1.5h1.5zM2.5 9.5v5M21.5 9.5v5',
  }),
  Technology: createIcon({
    line: 'M6.75 4.75h10.5A2.25 2.25 0 0 1 19.5 7v8.5h-15V7a2.25 2.25 0 0 1 2.25-2.25zM2.25 19.25h19.5',
  }),
  HeartRate: createIcon({
    line: 'M12 20.5C5.6 16.3 2.75 13 2.75 9a5 5 0 0 1 9.25-2.6A5 5 0 0 1 21.25 9c0 4-2.85 7.3-9.25 11.5zM6.5 11.75h2.25l1.75-3 3 5.5 1.5-2.5h2.5',
  }),
  TickRosette: createIcon({
    line: 'M12 3.15a2.3 2.3 0 0 1 3.88 1.26 2.3 2.3 0 0 1 2.4 3.3 2.3 2.3 0 0 1 0 4.08 2.3 2.3 0 0 1-2.4 3.3A2.3 2.3 0 0 1 12 16.35a2.3 2.3 0 0 1-3.88-1.26 2.3 2.3 0 0 1-2.4-3.3 2.3 2.3 0 0 1 0-4.08 2.3 2.3 0 0 1 2.4-3.3A2.3 2.3 0 0 1 12 3.15zM8.5 16.75v4.75l3.5-1.75 3.5 1.75v-4.75M9.25 9.9l2 2 3.6-3.9',
  }),
  PiggyBank: createIcon({
    line: 'M3.75 12c.4-3.7 3.7-6 7.75-6 1 0 2 .15 2.9.45.9-1.1 2-1.7 3.35-1.7v3.5c.8.7 1.35 1.5 1.7 2.35h1.8v4.25h-1.9c-.5.9-1.2 1.65-2.1 2.3v2.6h-3v-1.4c-.75.15-1.7.2-2.5.2s-1.5-.05-2.25-.2v1.4h-3V17c-1.8-1.2-3-3-2.75-5zM9.25 9.25h3.5',
    solid: circle(15.75, 10.75, 1.1),
  }),
  Kettle: createIcon({
    line: 'M8.9 5.5h7l4.35-1-2.5 3.25 1 10H7.65zM8.6 8H6a2.5 2.5 0 0 0-2.5 2.5V12A2.5 2.5 0 0 0 6 14.5h2M10.5 5.25c0-1.4.7-2 1.75-2s1.75.6 1.75 2M6.5 20.75H20',
  }),
  Ticket: createIcon({
    line: 'M5.25 5.25h13.5A1.75 1.75 0 0 1 20.5 7v2.5a2.5 2.5 0 0 0 0 5V17a1.75 1.75 0 0 1-1.75 1.75H5.25A1.75 1.75 0 0 1 3.5 17v-2.5a2.5 2.5 0 0 0 0-5V7a1.75 1.75 0 0 1 1.75-1.75zM14.5 8.75v.75M14.5 11.65v.7M14.5 14.5v.75',
  }),
  LightBulb: createIcon({
    line: 'M9 17.25c0-2-3.25-3.6-3.25-7.75a6.25 6.25 0 0 1 12.5 0c0 4.15-3.25 5.75-3.25 7.75zM9.75 20.75h4.5',
  }),
};

/** By the slug of a content category, as the content service writes it. */
export const ByCategory: Readonly<Record<string, Icon>> = {
  hungry: categories.Hungry,
  'food-drink': categories.Hungry,
  travel: categories.Travel,
  'lifestyle-travel-transport': categories.Travel,
  lifestyle: categories.Travel,
  fashion: categories.CoatHangerIcon,
  beauty: categories.MirrorComb,
  'health-fitness': categories.Dumbbell,
  technology: categories.Technology,
  'health-wellbeing': categories.HeartRate,
  wellbeing: categories.HeartRate,
  campaign: categories.TickRosette,
  earning: categories.PiggyBank,
  household: categories.Kettle,
  'travel-entertainment': categories.Ticket,
  learning: categories.LightBulb,
  education: categories.LightBulb,
};
