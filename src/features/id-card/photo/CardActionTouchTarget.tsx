import { View } from 'react-native';
import { GestureDetector, type TapGesture } from 'react-native-gesture-handler';

import { useTranslation } from '@/locales';

import type { IdCardLayout } from '../idCardLayout';
import { getPhotoHitRect } from './photoArea';

interface Props {
  avatarPhoto: string | undefined;
  layout: IdCardLayout;
  gesture: TapGesture;
}

export function CardActionTouchTarget({ avatarPhoto, layout, gesture }: Props) {
  const { t } = useTranslation();
  const hasPhoto = Boolean(avatarPhoto);
  const area = getPhotoHitRect(layout, hasPhoto);
  return (
    <GestureDetector gesture={gesture}>
      <View
        accessible
        accessibilityRole="button"
        accessibilityLabel={t(hasPhoto ? 'AccountTerms.EditPhotoInstruction' : 'AccountTerms.AddPhoto')}
        style={{ position: 'absolute', ...area, borderRadius: area.width / 2 }}
      />
    </GestureDetector>
  );
}
