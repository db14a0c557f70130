import { splitPromoAndCarouselItems } from './heroes';

it.each([
  ['the hero and the first ones beside it', 'ABCDEF', 4, 3, 'EAB', 'CDF'],
  ['one large tile on a phone', 'ABCD', 2, 1, 'C', 'ABD'],
  ['the last item where the hero lies beyond the end', 'ABCD', 6, 1, 'D', 'ABC'],
  ['an only item', 'A', 3, 2, 'A', ''],
  ['nothing', '', 0, 2, '', ''],
])('large tiles: %s', (_, items, heroIndex, columns, promo, carousel) =>
  expect(splitPromoAndCarouselItems([...items], heroIndex, columns)).toEqual({
    promo: [...promo],
    carousel: [...carousel],
  }),
);
