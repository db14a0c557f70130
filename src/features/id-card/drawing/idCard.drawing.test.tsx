import { Fill, Group, type SkImage, drawAsImage } from '@shopify/react-native-skia';
import jsQR from 'jsqr';
import { makeMutable as still } from 'react-native-reanimated';

import { i18n } from '@/locales';

import { getCodeCopyHitRect, getErrorRetryHitRect } from '../code/codeAreas';
import {
  COLOR_SWATCHES,
  GRADUATE_DEFAULT_SWATCH,
  type IdCardSwatch,
  STUDENT_DEFAULT_SWATCH,
} from '../colours/swatches';
import { type IdCardLayout, computeIdCardLayout } from '../idCardLayout';
import type { CardSide } from '../motion/cardMotion';
import { getPhotoHitRect } from '../photo/photoArea';
import { IdCardScene, type IdCardSceneProps } from './IdCardScene';
import { loadTypefaces } from './text/typefaces';

jest.mock('expo-font', () => ({ loadAsync: async () => {} })); // for letters outside the canvas

const layout = computeIdCardLayout(390);
const { width, height } = layout.card;
/** What a reader looks at: the code with some room around it. */
const SIDE = 110;
const SCALE = 4;
const codeArea = {
  x: (layout.canvas.width - SIDE) / 2,
  y: layout.back.codeBlockAbsoluteTop - (SIDE - 64) / 2,
  width: SIDE,
  height: SIDE,
  scale: SCALE,
};

const lying = (side: CardSide, { card } = layout) =>
  ({
    transform: still(side === 'back' ? [{ translateX: card.width }, { scaleX: -1 }] : []),
    frontVisible: still(side === 'front' ? 1 : 0),
    backVisible: still(side === 'back' ? 1 : 0),
    gradientCenter: still({ x: width / 2, y: height / 2 }),
    cardShadow: { blur: still(10), opacity: still(0.3), offsetX: still(0), offsetY: still(0) },
  }) as unknown as IdCardSceneProps['motion'];

const code = {
  valueToEncode: 'QXC.7KDM2R4W',
  valueToDisplay: '7KDM2R4W',
  displayUntil: '2099-01-01T00:00:00Z',
  copyConfirmationText: '',
  showCopyConfirmation: false,
  hasError: false,
  isAwaited: false,
  isPressed: false,
};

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

interface Area {
  x: number;
  y: number;
  width: number;
  height: number;
  scale?: number;
}

/** The pixels of one area of the canvas. */
async function draw({ x, y, width: areaWidth, height: areaHeight, scale = 1 }: Area, card: Partial<IdCardSceneProps>) {
  const image = await drawAsImage(
    <Group transform={[{ scale }, { translateX: -x }, { translateY: -y }]}>
      <IdCardScene
        layout={layout}
        name="山田 太郎"
        institution="Test University"
        expiry={undefined}
        photo={null}
        actionOpacity={still(1)}
        badgeProps={{ text: 'Verified student', backgroundColor: 'white' }}
        palette={colours(STUDENT_DEFAULT_SWATCH)}
        motion={lying('front')}
        code={code}
        {...card}
      />
    </Group>,
    { width: areaWidth * scale, height: areaHeight * scale },
  );
  return new Uint8ClampedArray(image?.readPixels() ?? []);
}

const photos: Record<string, SkImage | null> = {};

beforeAll(async () => {
  await loadTypefaces();
  for (const colour of ['blue', 'red'])
    photos[colour] = await drawAsImage(<Fill color={colour} />, { width: 9, height: 9 });
});

const swatches = [STUDENT_DEFAULT_SWATCH, GRADUATE_DEFAULT_SWATCH, ...COLOR_SWATCHES];

it.each(swatches.map((swatch, position) => [position, swatch] as const))(
  'a till reads the back in palette %i, with the light and the mark on it',
  async (_, swatch) => {
    const pixels = await draw(codeArea, { palette: colours(swatch), motion: lying('back') });
    const found = jsQR(pixels, SIDE * SCALE, SIDE * SCALE);
    expect(found?.data).toBe(code.valueToEncode);
    expect(found?.location.topLeftFinderPattern.x).toBeLessThan((SIDE * SCALE) / 2); // else all reads backwards
  },
);

/** Left and right, top and bottom of where two drawings differ. */
function edgesBetween(before: Uint8ClampedArray, after: Uint8ClampedArray, whole: Area) {
  const edges = { left: Infinity, right: -Infinity, top: Infinity, bottom: -Infinity };
  before.forEach((value, at) => {
    if (value === after[at]) return;
    const [x, y] = [Math.floor(at / 4) % whole.width, Math.floor(at / 4 / whole.width)];
    edges.left = Math.min(edges.left, x);
    edges.right = Math.max(edges.right, x);
    edges.top = Math.min(edges.top, y);
    edges.bottom = Math.max(edges.bottom, y);
  });
  return edges;
}

const canvasOf = ({ canvas }: IdCardLayout) => ({
  x: 0,
  y: 0,
  width: Math.floor(canvas.width),
  height: Math.floor(canvas.height),
});

/** The same for a side of the card that says something else. */
async function edgesOf(side: CardSide, card: Partial<IdCardSceneProps>) {
  const whole = canvasOf(layout);
  const usual = { motion: lying(side), photo: photos.blue };
  return edgesBetween(await draw(whole, usual), await draw(whole, { ...usual, ...card }), whole);
}

const badge = { badgeProps: { text: 'Graduate', backgroundColor: 'white' } };
/** As long as the other name: letters that no font has would look the same. */
const person = [{ name: '佐藤 花子' }, { institution: 'Another College' }];
const anotherPhoto = {
  get photo() {
    return photos.red;
  },
};
const expiry = { label: 'Verified until', date: '11 July 2027' };

it.each<[CardSide, Partial<IdCardSceneProps>[]]>([
  ['front', [anotherPhoto, badge, ...person, { expiry }]],
  ['back', [{ code: { ...code, valueToDisplay: '9WXY4MNP' } }, ...person, badge]],
])('says on its %s who the member is, each thing in a place of its own', async (side, said) => {
  const margin = layout.canvas.horizontalPadding + 20;
  const rows = [];
  const middles = [];
  for (const card of said) {
    const { left, right, top, bottom } = await edgesOf(side, card);
    expect(left).toBeGreaterThan(margin);
    expect(right).toBeLessThan(layout.canvas.width - margin);
    rows.push(top, bottom);
    middles.push((left + right) / 2);
  }
  expect(rows).toEqual([...rows].sort((one, other) => one - other));
  const isCentred = middles.every((middle) => Math.abs(middle - layout.canvas.width / 2) < 5);
  expect(isCentred).toBe(side === 'back');
});

it('writes the date behind its label, not on it', async () => {
  const [label, both] = [
    await edgesOf('front', { expiry: { label: expiry.label } }),
    await edgesOf('front', { expiry }),
  ];
  expect(both.right).toBeGreaterThan(label.right + 20);
});

it.each([320, 360, 390])('keeps all that the front says on the card, on a phone %i wide', async (phoneWidth) => {
  const narrow = computeIdCardLayout(phoneWidth);
  const { canvas, card } = narrow;
  const bottom = canvas.verticalPadding + card.height;
  const belowTheText = { x: 0, y: bottom - 10, width: canvas.width, height: canvas.height - bottom + 10 };
  const [written, empty] = [
    await draw(belowTheText, { layout: narrow, expiry }),
    await draw(belowTheText, { layout: narrow, institution: '', expiry: undefined }),
  ];
  expect(Buffer.from(written).equals(Buffer.from(empty))).toBe(true);

  const edge = { ...belowTheText, x: canvas.horizontalPadding + card.width - 10, y: 0, height: canvas.height };
  const [long, none] = [
    await draw(edge, { layout: narrow, name: 'Theodore Featherstonehaugh-Montgomery' }),
    await draw(edge, { layout: narrow, name: '' }),
  ];
  expect(Buffer.from(long).equals(Buffer.from(none))).toBe(true);
});

it.each(['de-DE', 'sv-SE', 'ja-JP', 'th-TH'])(
  'says in %s that the code didn’t come, in a place of its own',
  async (language) => {
    const whole = canvasOf(layout);
    const failure = () => draw(whole, { motion: lying('back'), code: { ...code, hasError: true } });
    await i18n.changeLanguage(language);
    const written = await failure();
    i18n.addResource(language, 'translation', 'Terms.CouldntLoadYourQuorvexIDCode', ' ');
    const { left, right, top, bottom } = edgesBetween(written, await failure(), whole);
    expect(right - left).toBeLessThan(230);
    const { codeBlockAbsoluteTop } = layout.back;
    expect(top).toBeGreaterThan(codeBlockAbsoluteTop + 45); // the sign above it
    expect(bottom).toBeLessThan(codeBlockAbsoluteTop + 125); // the button below
  },
);

describe.each([320, 390])('on a phone %i wide', (phoneWidth) => {
  const place = computeIdCardLayout(phoneWidth);
  const whole = canvasOf(place);
  const back = lying('back', place);
  const show = (card: Partial<IdCardSceneProps>) => draw(whole, { layout: place, ...card });
  const showRetry = (label: string) => {
    i18n.addResource(i18n.language, 'translation', 'ActionTerms.TryAgain', label);
    return show({ motion: back, code: { ...code, hasError: true } });
  };

  const showCopied = (copyConfirmationText: string) =>
    show({ motion: back, code: { ...code, showCopyConfirmation: true, copyConfirmationText } });

  it.each([
    ['the place for a photo', getPhotoHitRect(place, false), () => show({}), () => show({ actionOpacity: still(0.5) })],
    [
      'the button on a photo',
      getPhotoHitRect(place, true),
      () => show({ photo: photos.blue }),
      () => show({ photo: photos.blue, actionOpacity: still(0.5) }),
    ],
    [
      'the code to copy',
      getCodeCopyHitRect(place),
      () => show({ motion: back }),
      () => show({ motion: back, code: { ...code, valueToDisplay: '9WXY4MNP' } }),
    ],
    ['the word that it was copied', getCodeCopyHitRect(place), () => showCopied('コピー'), () => showCopied('カット')],
    ['"Try again"', getErrorRetryHitRect(place), () => showRetry('Again'), () => showRetry('Once more')],
  ])('%s is touched where it’s drawn', async (_, { start, top, width: areaWidth, height: areaHeight }, one, other) => {
    const edges = edgesBetween(await one(), await other(), whole);
    expect(edges.left).toBeLessThan(edges.right);
    expect(edges.left).toBeGreaterThan(start - 1);
    expect(edges.right).toBeLessThan(start + areaWidth + 1);
    expect(edges.top).toBeGreaterThan(top - 1);
    expect(edges.bottom).toBeLessThan(top + areaHeight + 1);
  });
});
