import { Group, type SkImage } from '@shopify/react-native-skia';
import type { SharedValue } from 'react-native-reanimated';

import type { IdCardLayout } from '../../idCardLayout';
import type { CardShadow } from '../../motion/useCardGestures';
import type { Expiry } from '../../useIdCardProps';
import { Background } from '../pieces/Background';
import { Badge } from '../pieces/Badge';
import { Logo } from '../pieces/Logo';
import type { AnimatedIdCardPalette } from '../useAnimatedColorPalette';
import { AddPhoto, Avatar, EditPhotoButton } from './Avatar';
import { Content } from './Content';

const MARGIN = 24;

export interface CardFrontProps {
  name: string;
  institution: string;
  expiry: Expiry | undefined;
  /** Undefined while it's on its way, null without one. */
  photo: SkImage | null | undefined;
  /** Of the photo's place or the button on it, while a finger lies on it. */
  actionOpacity: SharedValue<number>;
  layout: IdCardLayout;
  palette: AnimatedIdCardPalette['front'];
  badgeProps: { text: string; backgroundColor: string };
  shadow: CardShadow;
}

/** Who the member is. */
export function CardFront({ photo, actionOpacity, layout, palette, badgeProps, shadow, ...texts }: CardFrontProps) {
  const { width, height } = layout.card;
  const { avatar, editPhoto, scale, width: frontWidth } = layout.front;
  const { backgroundColor, accentColor, logoColor, primaryTextColor, accentTextColor } = palette;
  return (
    <>
      <Background {...{ width, height, scale, backgroundColor, accentColor, shadow }} />
      <Group transform={[{ scale }]}>
        <Logo cardWidth={frontWidth} color={logoColor} />
        <Group
          transform={[{ translateX: avatar.x }, { translateY: avatar.y }]}
          opacity={photo === null ? actionOpacity : 1}
        >
          {photo === null ? <AddPhoto size={avatar.diameter} /> : <Avatar photo={photo} size={avatar.diameter} />}
        </Group>
        <Group transform={[{ translateX: MARGIN }, { translateY: avatar.y + avatar.diameter + 22 }]}>
          <Badge {...badgeProps} />
          <Group transform={[{ translateY: 68 }]}>
            <Content
              {...texts}
              nameColor={accentTextColor}
              textColor={primaryTextColor}
              width={frontWidth - 2 * MARGIN}
            />
          </Group>
        </Group>
        {photo !== null && (
          <Group transform={[{ translateX: editPhoto.x }, { translateY: editPhoto.y }]} opacity={actionOpacity}>
            <EditPhotoButton diameter={editPhoto.diameter} />
          </Group>
        )}
      </Group>
    </>
  );
}
