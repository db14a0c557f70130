import { useEffect } from 'react';
import { I18nManager } from 'react-native';

import { getReadingDirection } from '@/locales';
import { Logger } from '@/logging';
import { updates } from '@/platform/updates';
import { persistedStorage } from '@/storage';

import type { ReadingDirectionProps } from './ReadingDirection';

const LAST_CHANGE = 'reading-direction';

/** The phone settles the direction before the app starts, so a change takes one more start, but never a second. */
async function settle(direction: 'ltr' | 'rtl') {
  const isRightToLeft = direction === 'rtl';
  if (I18nManager.isRTL === isRightToLeft) return;
  I18nManager.allowRTL(isRightToLeft);
  I18nManager.forceRTL(isRightToLeft);
  if (persistedStorage.getItem(LAST_CHANGE) === direction) return;
  persistedStorage.setItem(LAST_CHANGE, direction);
  await updates.reload();
}

export function ReadingDirection({ direction = getReadingDirection(), children }: ReadingDirectionProps) {
  useEffect(() => {
    settle(direction).catch((error) => Logger.error('ReadingDirection', 'Not settled:', error));
  }, [direction]);
  return children;
}
