import { useEffect } from 'react';
import { I18nManager } from 'react-native';

import { getReadingDirection } from '@/locales';

import type { ReadingDirectionProps } from './ReadingDirection';

/** The phone settles the direction for the whole app before it starts, so a change shows at the next start. */
export function ReadingDirection({ direction = getReadingDirection(), children }: ReadingDirectionProps) {
  useEffect(() => I18nManager.forceRTL(direction === 'rtl'), [direction]);
  return children;
}
