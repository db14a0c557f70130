import { useState } from 'react';

import { GO_ON_WITHOUT_MS, PATIENCE_MS } from '@/config';
import { stageOf, useGetEnrichedBenefits, useGetPartners, useGetSaved } from '@/data';
import { useIsOverdue } from '@/design-system';
import { useIsSignedIn } from '@/identity';

import { type Found, type SavedRow, toTiles } from './savedRows';

/** More than the first screen shows, of offers and of brands. */
const AT_FIRST = 12;

/** So many tiles below those in view are looked up with them. */
const AHEAD = 12;

const toFound = <Content>(ids: string[], contents: (Content | null | undefined)[]): Found<Content> =>
  new Map(ids.map((id, place) => [id, contents[place]]));

const distinct = (ids: string[]) => [...new Set(ids)];

/** Members keep hundreds of offers, so each is looked up when the member gets near it. */
function useLookedUp(offerIds: string[], brandIds: string[]) {
  const [near, setNear] = useState<string[]>([]);
  const lookedUp = new Set([...offerIds.slice(0, AT_FIRST), ...brandIds.slice(0, AT_FIRST), ...near]);
  const select = (ids: string[]) => ids.filter((id) => lookedUp.has(id));

  /** Takes the tiles of the rows in view, and all that the list has. */
  function look(inView: SavedRow[], rows: SavedRow[]) {
    const idsOf = (some: SavedRow[]) => some.flatMap((row) => ('tiles' in row ? row.tiles.map(({ id }) => id) : []));
    const [seen, all] = [idsOf(inView), idsOf(rows)];
    if (seen.length === 0) return;
    const wanted = all.slice(all.indexOf(seen[0]!), all.indexOf(seen.at(-1)!) + 1 + AHEAD);
    const added = wanted.filter((id) => !lookedUp.has(id));
    if (added.length > 0) setNear([...near, ...added]);
  }

  return { look, benefitIds: select(offerIds), partnerIds: select(brandIds) };
}

/** What the member has saved, newest first, and how far it is. */
export function useAllSaved() {
  const isSignedIn = useIsSignedIn();
  const saved = useGetSaved({ withPrefetching: isSignedIn });
  const all = isSignedIn ? saved.data : undefined;
  const [allBenefitIds, allBrandIds] = [distinct(all?.benefitIds ?? []), distinct(all?.brandIds ?? [])];
  const { look, benefitIds, partnerIds } = useLookedUp(allBenefitIds, allBrandIds);
  const benefits = useGetEnrichedBenefits({ benefitIds });
  const partners = useGetPartners({ partnerIds });
  const contents = benefits.map(({ data }) => data);
  const offers = toTiles(allBenefitIds, toFound(benefitIds, contents));
  const brands = toTiles(allBrandIds, toFound(partnerIds, partners.data));

  const stages = [stageOf(saved), ...partners.stages, ...benefits.map(({ stage }) => stage)];
  const isLoading = stages.includes('loading');
  const isOverdue = useIsOverdue(isLoading, GO_ON_WITHOUT_MS.wholeTab);
  const isSilent = useIsOverdue(isLoading, PATIENCE_MS.tab);
  const [isDrawn, setIsDrawn] = useState(false);

  const lostStages = isSilent ? ['unreachable', 'loading'] : ['unreachable'];
  const lost = {
    areOffersLost: benefits.some(({ stage }) => lostStages.includes(stage)),
    areBrandsLost: partners.stages.some((stage) => lostStages.includes(stage)),
  };

  function findState() {
    if (!isSignedIn || (all && offers.length + brands.length === 0)) return 'nothing';
    const found = [...contents, ...partners.data];
    const isBlank = !all || (found.includes(undefined) && !found.some(Boolean));
    // Once the tab has been drawn, what arrives later fills its place in it.
    const isWorthWaiting = isBlank ? !isSilent : !isDrawn && !isOverdue;
    if (isLoading && isWorthWaiting) return 'loading';
    return isBlank ? 'unreachable' : 'there';
  }

  const state = findState();
  if (state === 'there' && !isDrawn) setIsDrawn(true);
  const tiles = { offers, brands, ...lost };
  return { isSignedIn, state, tiles, look, isPaused: saved.isPaused, refetch: saved.refetch } as const;
}
