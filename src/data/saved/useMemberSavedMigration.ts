import { useQuery } from '@tanstack/react-query';
import { useEffect, useState } from 'react';

import { useAuth0Store } from '@/identity';
import { Logger } from '@/logging';
import { queryClient } from '@/network';

import { fetchBenefit } from '../benefits/benefits';
import { regionNow } from '../region';
import { withinBatch } from './changeSaved';
import { savedItemsOptions, toSavedIds } from './savedItems';
import { savingOffer, savingPartner, savingPerk, sendSavedChange } from './savedMutations';
import { type SavedBrandItem, useSavedBrandsStore, useSavedOffersStore } from './savedStores';

/** A brand without the mark was saved by an older release, so by the member's own choice. */
const moveBrand = (subject: string, { id, manuallyAdded }: SavedBrandItem) =>
  sendSavedChange(subject, savingPartner({ partnerId: id, isAutoSaved: manuallyAdded === false }));

/** Gives false when there is no such benefit, which may come back. */
async function moveOffer(subject: string, id: string, region: string) {
  const benefit = await fetchBenefit(region, id);
  if (benefit?.type === 'offer') await sendSavedChange(subject, savingOffer({ offerId: id }));
  if (benefit?.type === 'perk') {
    const { isBoosted, subdomain } = benefit.content;
    await sendSavedChange(subject, savingPerk({ ...benefit, isBoosted, subdomain }, region));
  }
  return benefit !== null;
}

/**
 * Moves what earlier releases saved on the device to the member's list, one after the other. What can't be moved stays
 * for the next time. Stops as soon as `isCurrent` says that this is no longer about the same member.
 */
async function moveSavedItems(subject: string, isCurrent: () => boolean) {
  const region = regionNow();
  const known = toSavedIds(queryClient.getQueryData(savedItemsOptions(subject).queryKey) ?? []);

  const move = async (kind: string, id: string, send: () => Promise<unknown>, remove: (id: string) => void) => {
    try {
      const isMoved = await send();
      if (isCurrent() && isMoved !== false) remove(id);
    } catch (error) {
      if (isCurrent()) Logger.error('useMemberSavedMigration', `Failed to migrate ${kind} ${id}:`, error);
    }
  };

  const { brands, removeBrand } = useSavedBrandsStore.getState();
  for (const brand of brands) {
    if (!isCurrent()) return;
    const isKnown = known.brandIds.includes(brand.id);
    await move('brand', brand.id, async () => isKnown || moveBrand(subject, brand), removeBrand);
  }
  const { offers, removeOffer } = useSavedOffersStore.getState();
  for (const { id } of offers) {
    if (!isCurrent()) return;
    const isKnown = known.benefitIds.includes(id);
    await move('offer', id, async () => isKnown || moveOffer(subject, id, region), removeOffer);
  }
}

interface MigrationOptions {
  isAuthReady: boolean;
  withPrefetching?: boolean;
}

/** Moves the device’s saved items once after each start and change of member, as soon as their stores are loaded. */
export function useMemberSavedMigration({ isAuthReady, withPrefetching = true }: MigrationOptions) {
  const memberId = useAuth0Store((state) => state.quorvex_id);
  const subject = useAuth0Store((state) => state.sub);
  const areBrandsLoaded = useSavedBrandsStore((state) => state.isHydratedForCurrentMember());
  const areOffersLoaded = useSavedOffersStore((state) => state.isHydratedForCurrentMember());
  const [migratedFor, setMigratedFor] = useState<string | null>(null);
  const hasMigrated = memberId !== null && migratedFor === memberId;
  useQuery({
    ...savedItemsOptions(subject),
    enabled: withPrefetching && subject !== null,
    // However fresh it is: the app may have been closed last time before the service had answered a change.
    refetchOnMount: 'always',
    notifyOnChangeProps: [],
  });

  const isDue = isAuthReady && withPrefetching && areBrandsLoaded && areOffersLoaded && !hasMigrated;
  useEffect(() => {
    if (!isDue || !subject) return undefined;
    let isStopped = false;
    const isCurrent = () => !isStopped && useAuth0Store.getState().quorvex_id === memberId;
    void withinBatch(subject, async (batch) => {
      await moveSavedItems(subject, isCurrent);
      if (batch.fetchedAt !== undefined) batch.isInDoubt = true;
      if (isCurrent()) setMigratedFor(memberId);
    });
    return () => {
      isStopped = true;
    };
  }, [isDue, subject, memberId]);

  return { hasMigrated };
}
