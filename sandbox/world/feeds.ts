import { benefits, type Benefit } from './benefits';
import categories from './categories.json';
import { benefitId, giveawayId, partnerId } from './identifiers';
import lists from './lists.json';
import { partners } from './partners';
import related from './related.json';

export interface Feed {
  entityType: string;
  /** Identifiers of benefits, some of which may not exist. */
  items: string[];
}

const TRAVEL_SIZE = 35;
const OPEN_GIVEAWAYS = ['01', '05', '06', '07'].map(giveawayId);

const isOfBrand = ({ type }: Benefit) => type !== 'competition';
const listed = benefits.filter(({ isHidden }) => !isHidden).map(({ benefit }) => benefit);
export const offers = listed.filter(isOfBrand);
/** The last digits of a benefit tell its place among those of its partner. */
export const offersAt = (place: string) => offers.filter(({ id }) => id.endsWith(place));

function categoryNamed(name: string) {
  const category = categories.find((it) => it.name === name);
  const ids = partners
    .filter((it) => it.isEnabled && category && it.categoryIds.includes(category.id))
    .map(({ id }) => id);
  return (benefit: Benefit) => ids.includes(benefit.partnerId);
}

/** One of each brand, then the next of each: neighbours in a grid should differ. */
function mixed(all: Benefit[]) {
  const rounds: Benefit[][] = [];
  const seen = new Map<string, number>();
  for (const benefit of all) {
    const round = seen.get(benefit.partnerId) ?? 0;
    seen.set(benefit.partnerId, round + 1);
    (rounds[round] ??= []).push(benefit);
  }
  return rounds.flat();
}

function latest(filter: string): Benefit[] {
  if (filter === '') return mixed(offers);
  if (filter === 'giveaway') return listed.filter(({ id }) => OPEN_GIVEAWAYS.includes(id));
  if (!filter.startsWith('cat-')) return [];
  const inCategory = offers.filter(categoryNamed(filter.slice(4)));
  if (filter !== 'cat-travel') return mixed(inCategory);
  // Most brands have something for the way, whatever else they sell.
  const onTheWay = offersAt('04').filter(({ content }) => String(content.subdomain).endsWith('-way'));
  const deliveries = offersAt('03').filter(({ type }) => type === 'offer');
  return mixed([...new Set([...inCategory, ...onTheWay, ...deliveries])].slice(0, TRAVEL_SIZE));
}

const feedOf = (items: Benefit[]): Feed => ({ entityType: 'BENEFIT', items: items.map(({ id }) => id) });

export function findFeed(name: string, filter: string): Feed | undefined {
  if (name === 'latest-benefits') return feedOf(latest(filter));
  if (name === 'partners-best-benefit-by-cat') {
    return feedOf(
      offersAt('01').filter(filter.startsWith('cat-') ? categoryNamed(filter.slice(4)) : () => filter === ''),
    );
  }
  const sample = lists.find(({ list }) => name === `list-${list.id}`);
  return sample && { entityType: sample.entityType, items: sample.benefits.map(benefitId) };
}

/** Brands that go with a partner: feeds of the web site. */
export function findRelated(name: string, partner: string): Feed | undefined {
  const byPartner: Record<string, string[]> | undefined = Object.entries(related).find(([feed]) => feed === name)?.[1];
  const numbers = Object.entries(byPartner ?? {}).find(([number]) => partnerId(number) === partner)?.[1];
  return numbers && { entityType: 'BENEFIT', items: numbers.map(benefitId) };
}

/** All that a partner has to give, its giveaways last; `extra` names hidden ones to show as well, such as "110f". */
export function benefitsOfPartner(partner: string, extra: string[]): Benefit[] {
  const shown = new Set([...listed.map(({ id }) => id), ...extra.map(benefitId)]);
  return benefits
    .map(({ benefit }) => benefit)
    .filter(({ id, partnerId: owner }) => owner === partner && shown.has(id));
}
