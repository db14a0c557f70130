import { record, standInState } from '@/platform/stand-in';

import type { Clipboard } from './types';

export const clipboard: Clipboard = {
  copy: async (text) => {
    record('clipboard', 'copy', { text });
    const { device } = await standInState();
    if (device.clipboard === 'fails') throw new Error('The clipboard refused the text');
    if (typeof navigator !== 'undefined') await navigator.clipboard?.writeText(text);
  },
};
