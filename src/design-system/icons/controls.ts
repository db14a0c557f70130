import { circle, createIcon } from './createIcon';

/** Navigation and list controls. */
export const controls = {
  ChevronRightIcon: createIcon({ line: 'M9 5.5 15.5 12 9 18.5', isArrow: true }),
  ChevronLeftIcon: createIcon({ line: 'M15 5.5 8.5 12l6.5 6.5', isArrow: true }),
  ChevronDownIcon: createIcon({ line: 'M5.5 9l6.5 6.5L18.5 9' }),
  CancelIcon: createIcon({ line: 'M5.5 5.5l13 13M18.5 5.5l-13 13' }),
  CloseIcon: createIcon({ width: 14, height: 14, line: 'M1.75 1.75l10.5 10.5M12.25 1.75l-10.5 10.5' }),
  PlusIcon: createIcon({ line: 'M12 4.75v14.5M4.75 12h14.5' }),
  MinusIcon: createIcon({ line: 'M4.75 12h14.5' }),
  SearchIcon: createIcon({ line: circle(10.75, 10.75, 7) + 'M15.9 15.9l4.85 4.85' }),
  Action: createIcon({ width: 12, height: 12, line: 'M2.25 9.75l7.5-7.5M3.75 2.25h6v6', isArrow: true }),
};
