import { View } from 'react-native';
import { GestureDetector, type TapGesture } from 'react-native-gesture-handler';

import { pressedBy } from '@/design-system';
import { useTranslation } from '@/locales';

import type { IdCardLayout } from '../idCardLayout';
import { getPhotoHitRect } from './photoArea';

interface Props {
  hasPhoto: boolean;
  layout: IdCardLayout;
  gesture: TapGesture;
  onPress: () => void;
}

export function CardActionTouchTarget({ hasPhoto, layout, gesture, onPress }: Props) {
  const { t } = useTranslation();
  const area = getPhotoHitRect(layout, hasPhoto);
  return (
    <GestureDetector gesture={gesture}>
      <View
        accessible
        {...pressedBy(onPress)}
        accessibilityRole="button"
        accessibilityLabel={t(hasPhoto ? 'AccountTerms.EditPhotoInstruction' : 'AccountTerms.AddPhoto')}
        style={{ position: 'absolute', ...area, borderRadius: area.width / 2 }}
      />
    </GestureDetector>
  );
}
