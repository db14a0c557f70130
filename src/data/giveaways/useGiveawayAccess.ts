'use no memo'; // a giveaway ends while nothing else changes

import { useState } from 'react';

import { useAuth0Store } from '@/identity';
import { useMemberStatus } from '@/member';

import { stageOfPage } from '../stage';
import { type GiveawayAccessAction, calculateGiveawayAction, isDrawDecided } from './giveawayAccess';
import { useMemberScopedGiveawayEntryStore } from './giveawayEntryStore';
import { type EnrichedGiveaway, useGetGiveaway, useGetGiveawayStatus } from './giveaways';

export interface GiveawayAccessResult {
  giveaway: EnrichedGiveaway | null | undefined;
  giveawayStatus: string | null | undefined;
  user: { id: string | null };
  action: GiveawayAccessAction;
}

const hasPassed = (time: number) => time < Date.now();

/** How the draw went for a member, as far as it's known on this visit. */
function useDraw(giveawayId: string, userId: string | null, endDate: string | undefined) {
  const [openedAt] = useState(Date.now);
  const endsAt = Date.parse(endDate ?? '');
  const draw = useGetGiveawayStatus({ giveawayId, userId, endsAt });
  const { data, dataUpdatedAt } = draw;
  // It may have been held since the service last called it undecided.
  const isOutdated = !isDrawDecided(data?.status) && hasPassed(endsAt) && dataUpdatedAt < Math.max(openedAt, endsAt);
  if (isOutdated) return { data: undefined, isLoading: draw.isFetching };
  return { data: data?.status, isLoading: stageOfPage(draw) === 'loading' };
}

/** A giveaway and what the current member can do with it. */
export function useGiveawayAccess({ giveawayId }: { giveawayId: string }): GiveawayAccessResult {
  const id = useAuth0Store((state) => state.quorvex_id);
  const isVerified = useMemberStatus() === 'verified';
  const entries = useMemberScopedGiveawayEntryStore((state) => state.entries);
  const giveaway = useGetGiveaway({ giveawayId });
  const draw = useDraw(giveawayId, id, giveaway.data?.giveaway.endDate);
  const action = calculateGiveawayAction({
    giveaway: { data: giveaway.data, isLoading: stageOfPage(giveaway) === 'loading' },
    // Nobody has entered what doesn't exist, which the service takes its time to say.
    giveawayStatus: { data: draw.data, isLoading: draw.isLoading && giveaway.data !== null },
    user: { id, isVerified },
    entries,
  });
  return { giveaway: giveaway.data, giveawayStatus: draw.data, user: { id }, action };
}
