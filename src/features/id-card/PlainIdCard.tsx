import { Box, Image, Text } from '@/design-system';

import { useIdCustomisationStore } from './colours/idCustomisationStore';
import type { IdCardLayout } from './idCardLayout';
import { type IdCardProps, useIdCardProps } from './useIdCardProps';

/** The drawing's letters don't grow either. */
const line = { numberOfLines: 1, allowFontScaling: false };

/** The front of the card in boxes and texts, each where it will be drawn: it stands there until the canvas has come. */
export function PlainIdCard({ layout, ...props }: IdCardProps & { layout: IdCardLayout }) {
  const { accentText, background, primaryText } = useIdCustomisationStore((state) => state.front);
  const { badgeProps, expiry, sentence } = useIdCardProps(props);
  const { canvas, card, front } = layout;
  const { x, y, diameter } = front.avatar;
  const height = card.height / front.scale;
  const top = canvas.verticalPadding - (height - card.height) / 2; // it shrinks towards its middle
  return (
    <Box width={canvas.width} height={canvas.height} alignItems="center" style={{ paddingTop: top }}>
      <Box
        accessible
        accessibilityRole="image"
        accessibilityLabel={sentence}
        width={front.width}
        height={height}
        paddingHorizontal="s6"
        borderRadius={16}
        style={{ backgroundColor: background, paddingTop: y + diameter + 22, transform: [{ scale: front.scale }] }}
      >
        <Box
          position="absolute"
          top={y}
          start={x}
          width={diameter}
          height={diameter}
          borderRadius={diameter / 2}
          overflow="hidden"
          borderWidth={11}
          borderColor="white"
          style={{ backgroundColor: 'rgba(255, 255, 255, 0.5)' }}
        >
          {props.avatar && <Image source={{ uri: props.avatar }} style={{ flex: 1 }} />}
        </Box>
        <Box
          alignSelf="flex-start"
          height={26}
          borderRadius={13}
          justifyContent="center"
          style={{ backgroundColor: badgeProps.backgroundColor, paddingHorizontal: 18 }}
        >
          <Text variant="headline" fontSize={12} lineHeight={16} allowFontScaling={false}>
            {badgeProps.text}
          </Text>
        </Box>
        <Box gap="s2" style={{ marginTop: 18 }}>
          <Text variant="headline" fontSize={24} lineHeight={30} {...line} style={{ color: accentText }}>
            {props.name}
          </Text>
          <Text variant="sub_title" fontSize={16} lineHeight={20} {...line} style={{ color: primaryText }}>
            {props.institution || '-'}
          </Text>
          {expiry && (
            <Text variant="body_small" {...line} style={{ color: primaryText }}>
              {/* Among Arabic words the day would move behind the year. */}
              {[expiry.label, expiry.date && `\u2066${expiry.date}\u2069`].filter(Boolean).join(' ')}
            </Text>
          )}
        </Box>
      </Box>
    </Box>
  );
}
