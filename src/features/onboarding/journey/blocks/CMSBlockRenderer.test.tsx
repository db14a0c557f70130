import { screen } from '@testing-library/react-native';

import { useSavedBrandsStore } from '@/data';
import { renderScreen } from '@/testing/renderScreen';
import { aPartner, uuid } from '@/testing/services';

import type { JourneyBlock } from '../document/journeyDocument';
import { CMSBlockRenderer } from './CMSBlockRenderer';

const picture = { url: 'https://pictures.example/welcome.png', alt: 'Two friends' };
const grid: JourneyBlock = { blockType: 'partnerlogosgrid', content: picture };
const brand = (number: number) => [
  `GET market/GB/partners/${uuid('a', number)}`,
  aPartner(number, { logo: `https://pictures.example/${number}.png` }),
];

const words = [{ text: 'Made ' }, { text: 'for you', bold: true }];

it.each<[string, JourneyBlock, number, string[]]>([
  ['a picture', { blockType: 'image-block', content: picture }, 0, ['welcome']],
  ['a picture in the place of saved brands', grid, 0, ['welcome']],
  ['a saved brand', grid, 1, ['1']],
  ['saved brands, as many as there is room for', grid, 11, ['1', '2', '3', '4', '5', '6', '7', '8', '9']],
])('shows %s', async (_, block, saved, pictures) => {
  const numbers = Array.from({ length: saved }, (_none, index) => index + 1);
  useSavedBrandsStore.setState({ brands: numbers.map((number) => ({ id: uuid('a', number) })) });
  await renderScreen(<CMSBlockRenderer block={block} screenType="journeyImageScreen" handleButtonAction={() => {}} />, {
    answers: Object.fromEntries(numbers.map(brand)),
  });
  const page = JSON.stringify(screen.toJSON());
  expect([...page.matchAll(/"uri":"[^"]*\/(\w+)\.png"/g)].map(([, name]) => name)).toEqual(pictures);
});

it.each(['heading', 'subtitle'] as const)('shows a %s', async (blockType) => {
  await renderScreen(
    <CMSBlockRenderer
      block={{ blockType, text: words }}
      screenType="journeyImageScreen"
      handleButtonAction={() => {}}
    />,
  );
  expect(screen.getByText('Made for you')).toBeTruthy();
  expect(screen.queryAllByRole('header')).toHaveLength(blockType === 'heading' ? 1 : 0);
});
