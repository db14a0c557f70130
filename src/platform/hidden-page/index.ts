import { HiddenFrame } from './HiddenFrame';
import type { HiddenPage as Page } from './types';

export type { HiddenPageHandle } from './types';

/** Unit tests have no pages. */
export const HiddenPage: Page = typeof document === 'undefined' ? () => null : HiddenFrame;
