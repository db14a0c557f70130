import { type AnimatedProp, type Color, Group } from '@shopify/react-native-skia';

import { Artwork } from './Artwork';
import { ID_PATH, QUORVEX_PATH } from './artwork';

/** The product's name and the mark of the card, at the top of either side. */
export const Logo = ({ cardWidth, color }: { cardWidth: number; color: AnimatedProp<Color> }) => (
  <Group transform={[{ translateX: cardWidth - 150 }, { translateY: 26 }]}>
    <Artwork path={QUORVEX_PATH} color={color} />
    <Artwork path={ID_PATH} color={color} />
  </Group>
);
