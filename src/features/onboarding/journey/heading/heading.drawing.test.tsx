import { drawAsImage } from '@shopify/react-native-skia';
import type { PropsWithChildren } from 'react';

import { i18n } from '@/locales';

import type { TextRun } from '../document/journeyDocument';
import { loadDrawnHeading } from './drawing';

jest.mock('expo-font', () => ({ loadAsync: async () => {} })); // for letters outside the canvas
jest.mock('@shopify/react-native-skia', () => ({
  ...jest.requireActual('@shopify/react-native-skia'),
  Canvas: ({ children }: PropsWithChildren) => children,
}));

const WIDTH = 300;
const HEIGHT = 80;

/** Where a line of text is drawn, and how much of it is white. */
async function draw(...text: TextRun[]) {
  const Heading = await loadDrawnHeading();
  const image = await drawAsImage(<Heading text={text} width={WIDTH} />, { width: WIDTH, height: HEIGHT });
  const pixels = new Uint32Array(new Uint8Array(image?.readPixels() ?? []).buffer);
  const columns = [...pixels].flatMap((pixel, at) => (pixel === 0xff000000 ? [at % WIDTH] : []));
  const white = pixels.filter((pixel) => pixel === 0xffffffff).length;
  return { start: Math.min(...columns), end: Math.max(...columns), white };
}

it('writes all words from where the language begins, with light behind the marked ones', async () => {
  const word = await draw({ text: 'Save' });
  const words = await draw({ text: 'Save ' }, { text: 'more' });
  const marked = await draw({ text: 'Save ' }, { text: 'more', highlight: true });
  expect(word.start).toBeLessThan(10);
  expect(words.end).toBeGreaterThan(word.end + 50);
  expect(marked.white).toBeGreaterThan(2 * words.white);
  await i18n.changeLanguage('ar-SA');
  expect((await draw({ text: 'Save' })).end).toBeGreaterThan(WIDTH - 10);
});
