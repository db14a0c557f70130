import { type AnimatedProp, type Color, Group } from '@shopify/react-native-skia';

import type { Expiry } from '../../useIdCardProps';
import { heightOf, lineOf, useFont } from '../text/font';
import { Text } from '../text/Text';

const SPACE_BEFORE_DATE = 4;

/** What the ring in the card's corner takes from the lines beside it. */
const RING_WIDTH = 48;

function ExpiryLine({ label, date, color, width }: Expiry & { color: AnimatedProp<Color>; width: number }) {
  const plain = useFont({ fontFamily: 'Inter', fontWeight: 'Regular', size: date ? 12 : 14 });
  const strong = useFont({ fontFamily: 'Inter', fontWeight: 'SemiBold', size: 12 });
  const line = lineOf(label, plain);
  const dateLine = lineOf(date ?? '', strong);
  const dateX = line.width + SPACE_BEFORE_DATE;
  return (
    <Group transform={[{ scale: Math.min(1, width / (dateX + dateLine.width)) }]}>
      <Text line={line} color={color} y={0} />
      <Text line={dateLine} color={color} x={dateX} y={0} />
    </Group>
  );
}

interface Props {
  name: string;
  institution: string;
  expiry: Expiry | undefined;
  nameColor: AnimatedProp<Color>;
  textColor: AnimatedProp<Color>;
  width: number;
}

/** Whose card it is and until when. The name's baseline lies on the origin. */
export function Content({ name, institution, expiry, nameColor, textColor, width }: Props) {
  const nameLine = lineOf(name, useFont({ fontFamily: 'Quorvex', fontWeight: 'Demi', size: 24 }));
  const place = lineOf(institution || '-', useFont({ fontFamily: 'Quorvex', fontWeight: 'Book', size: 16 }));
  const institutionY = heightOf(nameLine) + 9;
  const expiryY = institutionY + heightOf(place) + 10;
  const widthBesideRing = width - RING_WIDTH;
  return (
    <>
      <Text line={nameLine} color={nameColor} y={0} fitWidth={width} />
      <Group transform={[{ translateY: institutionY }]}>
        <Text line={place} color={textColor} y={0} fitWidth={widthBesideRing} />
      </Group>
      <Group transform={[{ translateY: expiryY }]}>
        {expiry && <ExpiryLine {...expiry} color={textColor} width={widthBesideRing} />}
      </Group>
    </>
  );
}
