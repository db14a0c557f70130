import { LocaleDirContext } from 'expo-router/react-navigation';
import { type PropsWithChildren, useEffect } from 'react';
import { View } from 'react-native';

import { getReadingDirection, i18n } from '@/locales';

export type ReadingDirectionProps = PropsWithChildren<{
  /** That of the texts unless given. */
  direction?: 'ltr' | 'rtl';
}>;

/** Lays out everything in it the way that its texts run. */
export function ReadingDirection({ direction = getReadingDirection(), children }: ReadingDirectionProps) {
  // Screen readers choose their voice by it.
  useEffect(() => void (document.documentElement.lang = i18n.language), []);
  return (
    <LocaleDirContext value={direction}>
      <View {...{ dir: direction }} style={{ flex: 1 }}>
        {children}
      </View>
    </LocaleDirContext>
  );
}
