import { Group, RoundedRect } from '@shopify/react-native-skia';

import type { IdCardLayout } from '../idCardLayout';
import type { CardShadow } from '../motion/useCardGestures';
import { CardBackErrorContent } from './code/CardBackErrorContent';
import { Code, type CodeDisplayState } from './code/Code';
import { Background, CARD_RADIUS } from './pieces/Background';
import { Badge } from './pieces/Badge';
import { Logo } from './pieces/Logo';
import { heightOf, lineOf, useFont } from './text/font';
import { Text } from './text/Text';
import type { AnimatedIdCardPalette } from './useAnimatedColorPalette';

const MARGIN = 24;
const NAME_Y = 152;
const BADGE_Y = 206;

export interface CardBackProps {
  code: CodeDisplayState;
  name: string;
  institution: string;
  badgeProps: { text: string };
  layout: IdCardLayout;
  palette: AnimatedIdCardPalette['back'];
  shadow: CardShadow;
}

type MemberProps = Pick<CardBackProps, 'code' | 'name' | 'institution' | 'badgeProps' | 'palette'>;

function CodeAndMember({ code, name, institution, badgeProps, palette, width }: MemberProps & { width: number }) {
  const nameLine = lineOf(name, useFont({ fontFamily: 'Inter', fontWeight: 'SemiBold', size: 16 }));
  const place = lineOf(institution, useFont({ fontFamily: 'Inter', fontWeight: 'Medium', size: 14 }));
  const { backgroundColor, foregroundColor } = palette.badge;
  return (
    <>
      <Code {...code} color={palette.codeColor} />
      <Group transform={[{ translateY: NAME_Y }]}>
        <Text line={nameLine} color={palette.primaryTextColor} y={0} isCentred fitWidth={width} />
      </Group>
      <Group transform={[{ translateY: NAME_Y + heightOf(nameLine) + 11 }]}>
        <Text line={place} color={palette.primaryTextColor} y={0} isCentred fitWidth={width} />
      </Group>
      <Group transform={[{ translateY: BADGE_Y }]}>
        <Badge text={badgeProps.text} backgroundColor={backgroundColor} textColor={foregroundColor} centered />
      </Group>
    </>
  );
}

/** What a till reads. */
export function CardBack({ layout, shadow, ...member }: CardBackProps) {
  const { width, height } = layout.card;
  const { backgroundColor, accentColor, logoColor } = member.palette;
  return (
    <>
      <Background {...{ width, height, scale: layout.front.scale, backgroundColor, accentColor, shadow }} />
      {/* The turned card shows its drawing mirrored, so what can be read is mirrored beforehand. */}
      <Group transform={[{ translateX: width }, { scaleX: -1 }]}>
        <Logo cardWidth={width} color={logoColor} />
        <Group transform={[{ translateX: width / 2 }, { translateY: layout.back.codeBlockY }]}>
          {member.code.hasError ? <CardBackErrorContent /> : <CodeAndMember {...member} width={width - 2 * MARGIN} />}
        </Group>
      </Group>
      <RoundedRect {...{ x: 0, y: 0, width, height }} r={CARD_RADIUS} style="stroke" strokeWidth={1} color="#F2F8F3" />
    </>
  );
}
