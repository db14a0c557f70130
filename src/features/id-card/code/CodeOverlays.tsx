import { Pressable } from 'react-native';

import { useTranslation } from '@/locales';

import type { IdCardLayout } from '../idCardLayout';
import { getCodeCopyHitRect, getErrorRetryHitRect } from './codeAreas';

interface Overlay {
  layout: IdCardLayout;
  onPress: () => void;
}

interface CopyOverlay extends Overlay {
  enabled: boolean;
  onPressIn: () => void;
  onPressOut: () => void;
}

/** Lies over the drawn code, which takes no touches itself. */
export function CodeCopyOverlay({ layout, enabled, ...handlers }: CopyOverlay) {
  const { t } = useTranslation();
  return (
    <Pressable
      accessibilityRole="button"
      accessibilityLabel={t('Terms.CopyCode')}
      disabled={!enabled}
      style={{ position: 'absolute', zIndex: 4, ...getCodeCopyHitRect(layout) }}
      {...handlers}
    />
  );
}

/** Lies over the drawn button that asks for the code again. */
export function CodeErrorOverlay({ layout, onPress }: Overlay) {
  const { t } = useTranslation();
  return (
    <Pressable
      accessibilityRole="button"
      accessibilityLabel={t('ActionTerms.TryAgain')}
      accessibilityHint={t('Terms.CouldntLoadYourQuorvexIDCode')}
      onPress={onPress}
      style={{ position: 'absolute', zIndex: 10, elevation: 10, ...getErrorRetryHitRect(layout) }}
    />
  );
}
