import { Circle, Group, Image, type SkImage, rect, rrect } from '@shopify/react-native-skia';

import { theme } from '@/design-system';
import { useTranslation } from '@/locales';

import { Artwork } from '../pieces/Artwork';
import { ADD_CIRCLE_PATH, CAMERA_PATH, PENCIL_PATH, PERSON_CIRCLE_PATH } from '../pieces/artwork';
import { lineOf, useFont } from '../text/font';
import { Text } from '../text/Text';

const HALF_WHITE = 'rgba(255, 255, 255, 0.5)';

/** The member's photo in its two rings, in a square with the given side. The rings are there before it. */
export function Avatar({ photo, size }: { photo: SkImage | undefined; size: number }) {
  const middle = size / 2;
  const radius = middle - 11;
  const square = rect(11, 11, 2 * radius, 2 * radius);
  return (
    <>
      <Circle cx={middle} cy={middle} r={middle - 7} style="stroke" strokeWidth={8} color="white" />
      <Circle cx={middle} cy={middle} r={middle - 1.5} style="stroke" strokeWidth={3} color={HALF_WHITE} />
      <Group clip={rrect(square, radius, radius)}>
        <Image image={photo ?? null} rect={square} fit="cover" />
      </Group>
    </>
  );
}

/** A camera with a plus. */
const AddPhotoButton = ({ color }: { color: string }) =>
  [ADD_CIRCLE_PATH, PERSON_CIRCLE_PATH, CAMERA_PATH].map((path) => <Artwork key={path} path={path} color={color} />);

/** Asks for a photo where it would stand. */
export function AddPhoto({ size }: { size: number }) {
  const { t } = useTranslation();
  const label = lineOf(t('AccountTerms.AddPhoto'), useFont({ fontFamily: 'Quorvex', fontWeight: 'Heavy', size: 14 }));
  const middle = size / 2;
  const color = theme.colors.primary_text;
  return (
    <>
      <Circle cx={middle} cy={middle} r={middle - 2.5} style="stroke" strokeWidth={5} color={HALF_WHITE} />
      <Circle cx={middle} cy={middle} r={middle - 10} style="stroke" strokeWidth={10} color="white" />
      <Circle cx={middle} cy={middle} r={middle - 15} color={HALF_WHITE} />
      <Group transform={[{ translateX: middle - 20.5 }, { translateY: middle - 30 }]}>
        <AddPhotoButton color={color} />
      </Group>
      <Group transform={[{ translateX: middle }, { translateY: middle }]}>
        <Text line={label} color={color} y={20} isCentred fitWidth={2 * (middle - 20)} />
      </Group>
    </>
  );
}

/** Lies around the origin. */
export function EditPhotoButton({ diameter }: { diameter: number }) {
  const radius = diameter / 2;
  return (
    <>
      <Circle cx={0} cy={0} r={radius} color="rgba(59, 59, 59, 0.75)" />
      <Group transform={[{ translateX: -radius }, { translateY: -0.975 * radius }, { scale: radius / 20 }]}>
        <Artwork path={PENCIL_PATH} color="white" />
      </Group>
    </>
  );
}
