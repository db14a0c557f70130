import { type AnimatedProp, type Color, Group, RoundedRect } from '@shopify/react-native-skia';

import { theme } from '@/design-system';

import { lineOf, useFont } from '../text/font';
import { Text } from '../text/Text';
import { Artwork } from './Artwork';
import { CHECK_PATH } from './artwork';

const HEIGHT = 26;
const TEXT_START = 28;
const SPACE_AFTER = 8;

interface Props {
  text: string;
  backgroundColor: AnimatedProp<Color>;
  textColor?: AnimatedProp<Color>;
  /** Has the badge lie around the origin instead of beginning there. */
  centered?: boolean;
}

/** A pill with a tick that says what the member is. */
export function Badge({ text, backgroundColor, textColor = theme.colors.black, centered = false }: Props) {
  const line = lineOf(text, useFont({ fontFamily: 'Quorvex', fontWeight: 'Demi', size: 12 }));
  const width = TEXT_START + line.width + SPACE_AFTER;
  const corner = centered ? [{ translateX: -width / 2 }, { translateY: -HEIGHT / 2 }] : [];
  return (
    <Group transform={corner}>
      <RoundedRect x={0} y={0} width={width} height={HEIGHT} r={HEIGHT / 2} color={backgroundColor} />
      <Group transform={[{ translateX: 4 }, { translateY: 2 }, { scale: 1.1 }]}>
        <Artwork path={CHECK_PATH} color={textColor} />
      </Group>
      <Text line={line} color={textColor} x={TEXT_START} y={17} />
    </Group>
  );
}
