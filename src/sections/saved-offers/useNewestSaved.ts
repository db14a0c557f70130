import { useState } from 'react';

import { type SavedItem, useGetEnrichedBenefits, useGetPartners, useGetSaved } from '@/data';
import { useIsSignedIn } from '@/identity';

import { isBenefit, isBrand, mayHaveTile, toSavedTiles } from './savedTiles';

/** Members keep hundreds of offers. More than these are looked up only when too few of them are still to be had. */
const FIRST_LOOK_UPS = 12;

const idsOf = (items: SavedItem[]) => [...new Set(items.map(({ id }) => id))];

const byId = <Item>(ids: string[], items: Item[]) => new Map(ids.map((id, place) => [id, items[place]]));

/** The newest of what the member has saved, and whether there is anything. */
export function useNewestSaved(wanted: number) {
  const isSignedIn = useIsSignedIn();
  const { data: saved } = useGetSaved({ withPrefetching: isSignedIn });
  const [lookUps, setLookUps] = useState(FIRST_LOOK_UPS);

  const all = isSignedIn && saved ? saved.data : [];
  const candidates = all.filter(mayHaveTile);
  const newest = candidates.slice(0, lookUps);
  const [benefitIds, partnerIds] = [idsOf(newest.filter(isBenefit)), idsOf(newest.filter(isBrand))];
  const benefits = useGetEnrichedBenefits({ benefitIds });
  const partners = useGetPartners({ partnerIds });
  const stages = [...partners.stages, ...benefits.map(({ stage }) => stage)];
  const isLoading = stages.includes('loading');
  const tiles = toSavedTiles(newest, {
    benefits: byId(
      benefitIds,
      benefits.map(({ data }) => data),
    ),
    partners: byId(partnerIds, partners.data),
    isLoading,
  });

  // While the service is down, asking for more would only add to its trouble.
  const isShort = tiles.length < wanted && newest.length < candidates.length;
  if (isShort && !isLoading && !stages.includes('unreachable')) setLookUps(2 * lookUps);
  return { hasSaved: all.length > 0, tiles: tiles.slice(0, wanted) };
}
