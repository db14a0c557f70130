import { Group, drawAsImage } from '@shopify/react-native-skia';
import jsQR from 'jsqr';
import { makeMutable as still } from 'react-native-reanimated';

import {
  COLOR_SWATCHES,
  GRADUATE_DEFAULT_SWATCH,
  type IdCardSwatch,
  STUDENT_DEFAULT_SWATCH,
} from '../colours/swatches';
import { computeIdCardLayout } from '../idCardLayout';
import { IdCardScene, type IdCardSceneProps } from './IdCardScene';
import { loadTypefaces } from './text/typefaces';

jest.mock('expo-font', () => ({ loadAsync: async () => {} })); // for letters outside the canvas

const layout = computeIdCardLayout(390);
const { width, height } = layout.card;
const SCALE = 4;
/** What a reader looks at: the code with some room around it. */
const SIDE = 110;
const corner = {
  x: (layout.canvas.width - SIDE) / 2,
  y: layout.back.codeBlockAbsoluteTop - (SIDE - 64) / 2,
};

const turned = [{ translateX: width }, { scaleX: -1 }] as unknown as { translateX: number }[];

const colours = ({ front, back }: IdCardSwatch): IdCardSceneProps['palette'] =>
  ({
    front: {
      backgroundColor: still(front.background),
      accentColor: still(front.accent),
      logoColor: still(front.logo),
      primaryTextColor: still(front.primaryText),
      accentTextColor: still(front.accentText),
    },
    back: {
      backgroundColor: still(back.background),
      accentColor: still(back.accent),
      logoColor: still(back.logo),
      codeColor: still(back.code),
      badge: { backgroundColor: still(back.badge.background), foregroundColor: still(back.badge.foreground) },
      primaryTextColor: still(back.primaryText),
    },
  }) as unknown as IdCardSceneProps['palette'];

async function draw(swatch: IdCardSwatch, valueToEncode: string) {
  const image = await drawAsImage(
    <Group transform={[{ scale: SCALE }, { translateX: -corner.x }, { translateY: -corner.y }]}>
      <IdCardScene
        layout={layout}
        name="山田 太郎"
        institution="Test University"
        expiry={undefined}
        avatarPhoto={undefined}
        actionOpacity={still(1)}
        badgeProps={{ text: 'Verified student', backgroundColor: 'white' }}
        palette={colours(swatch)}
        motion={
          {
            transform: still(turned),
            frontVisible: still(0),
            backVisible: still(1),
            gradientCenter: still({ x: width / 2, y: height / 2 }),
            cardShadow: { blur: still(10), opacity: still(0.3), offsetX: still(0), offsetY: still(0) },
          } as unknown as IdCardSceneProps['motion']
        }
        code={{
          valueToEncode,
          valueToDisplay: '7KDM2R4W',
          displayUntil: '2099-01-01T00:00:00Z',
          copyConfirmationText: '',
          showCopyConfirmation: false,
          hasError: false,
          isPressed: false,
        }}
      />
    </Group>,
    { width: SIDE * SCALE, height: SIDE * SCALE },
  );
  return new Uint8ClampedArray(image?.readPixels() ?? []);
}

beforeAll(loadTypefaces);

const swatches = [STUDENT_DEFAULT_SWATCH, GRADUATE_DEFAULT_SWATCH, ...COLOR_SWATCHES];

it.each(swatches.map((swatch, position) => [position, swatch] as const))(
  'a till reads the back in palette %i, with the light and the mark on it',
  async (_, swatch) => {
    const pixels = await draw(swatch, 'QXC.7KDM2R4W');
    expect(jsQR(pixels, SIDE * SCALE, SIDE * SCALE)?.data).toBe('QXC.7KDM2R4W');
  },
);
