import { LocaleDirContext } from 'expo-router/react-navigation';
import type { PropsWithChildren } from 'react';
import { View } from 'react-native';

import { getReadingDirection } from '@/locales';

export type ReadingDirectionProps = PropsWithChildren<{
  /** That of the texts unless given. */
  direction?: 'ltr' | 'rtl';
}>;

/** Lays out everything in it the way that its texts run. */
export const ReadingDirection = ({ direction = getReadingDirection(), children }: ReadingDirectionProps) => (
  <LocaleDirContext value={direction}>
    <View {...{ dir: direction }} style={{ flex: 1 }}>
      {children}
    </View>
  </LocaleDirContext>
);
