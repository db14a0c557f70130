import { Box, Image, Text } from '@/design-system';

import { useIdCustomisationStore } from './colours/idCustomisationStore';
import type { IdCardLayout } from './idCardLayout';
import { type IdCardProps, useIdCardProps } from './useIdCardProps';

/** The front of the card in boxes and texts: it stands there until the canvas has come. */
export function PlainIdCard({ layout, ...props }: IdCardProps & { layout: IdCardLayout }) {
  const { accent, accentText, background, primaryText } = useIdCustomisationStore((state) => state.front);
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
          style={{ backgroundColor: accent }}
        >
          {props.avatar && <Image source={{ uri: props.avatar }} style={{ width: diameter, height: diameter }} />}
        </Box>
        <Box
          alignSelf="flex-start"
          borderRadius={13}
          paddingHorizontal="s3"
          paddingVertical="s1_5"
          marginBottom="s5"
          style={{ backgroundColor: badgeProps.backgroundColor }}
        >
          <Text variant="body_small_medium">{badgeProps.text}</Text>
        </Box>
        <Text variant="headline" numberOfLines={1} style={{ color: accentText }}>
          {props.name}
        </Text>
        <Text variant="body" numberOfLines={1} style={{ color: primaryText }}>
          {props.institution || '-'}
        </Text>
        {expiry && (
          <Text variant="body_small" style={{ color: primaryText }}>
            {[expiry.label, expiry.date].filter(Boolean).join(' ')}
          </Text>
        )}
      </Box>
    </Box>
  );
}
