/** How many items a hub asks for. */
export const HUB_SIZE = 13;

/** A place in the first half of a hub's items. */
export const generateHeroIndex = () => Math.floor((Math.random() * HUB_SIZE) / 2);

type Split<Item> = { promo: Item[]; carousel: Item[] };

/** Takes the large tiles out of a hub's items: the one at the hero's place, and as many first ones as there is room. */
export function splitPromoAndCarouselItems<Item>(items: Item[], heroIndex: number, promoColumns: number): Split<Item> {
  const heroPlace = Math.min(heroIndex, items.length - 1);
  const others = items.filter((_, place) => place !== heroPlace);
  const beside = promoColumns - 1;
  return {
    promo: [...items.slice(heroPlace, heroPlace + 1), ...others.slice(0, beside)],
    carousel: others.slice(beside),
  };
}
