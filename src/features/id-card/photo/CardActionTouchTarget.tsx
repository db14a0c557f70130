import { View } from 'react-native';
import { GestureDetector, type TapGesture } from 'react-native-gesture-handler';

import { useTranslation } from '@/locales';

import type { IdCardLayout } from '../idCardLayout';

interface Props {
  avatarPhoto: string | undefined;
  layout: IdCardLayout;
  gesture: TapGesture;
}

/** Over the whole avatar while there is no photo, then over the button on its rim. */
function areaOf({ canvas, front }: IdCardLayout, hasPhoto: boolean) {
  const { x, y, diameter } = hasPhoto ? front.editPhoto : front.avatar;
  const toCorner = hasPhoto ? diameter / 2 : 0; // the button's place is that of its centre
  const { scale } = front;
  return {
    start: canvas.horizontalPadding + scale * (x - toCorner),
    top: canvas.verticalPadding + scale * (y - toCorner),
    width: scale * diameter,
    height: scale * diameter,
    borderRadius: (scale * diameter) / 2,
  };
}

export function CardActionTouchTarget({ avatarPhoto, layout, gesture }: Props) {
  const { t } = useTranslation();
  const hasPhoto = Boolean(avatarPhoto);
  return (
    <GestureDetector gesture={gesture}>
      <View
        accessible
        accessibilityRole="button"
        accessibilityLabel={t(hasPhoto ? 'AccountTerms.EditPhotoInstruction' : 'AccountTerms.AddPhoto')}
        style={{ position: 'absolute', ...areaOf(layout, hasPhoto) }}
      />
    </GestureDetector>
  );
}
