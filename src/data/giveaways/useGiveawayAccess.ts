import { useAuth0Store } from '@/identity';
import { useAuthStore } from '@/member';

import { type GiveawayAccessAction, calculateGiveawayAction } from './giveawayAccess';
import { useMemberScopedGiveawayEntryStore } from './giveawayEntryStore';
import { type EnrichedGiveaway, useGetGiveaway, useGetGiveawayStatus } from './giveaways';

export interface GiveawayAccessResult {
  giveaway: EnrichedGiveaway | null | undefined;
  giveawayStatus: string | null | undefined;
  user: { id: string | null };
  action: GiveawayAccessAction;
}

/** A giveaway and what the current member can do with it. */
export function useGiveawayAccess({ giveawayId }: { giveawayId: string }): GiveawayAccessResult {
  const id = useAuth0Store((state) => state.quorvex_id);
  const isVerified = useAuthStore((state) => state.userIsVerified);
  const entries = useMemberScopedGiveawayEntryStore((state) => state.entries);
  const giveaway = useGetGiveaway({ giveawayId });
  const entry = useGetGiveawayStatus({ giveawayId, userId: id });
  const giveawayStatus = entry.data?.status;
  const action = calculateGiveawayAction({
    giveaway: { data: giveaway.data, isLoading: giveaway.isLoading },
    // Nobody has entered what doesn't exist, which the service takes its time to say.
    giveawayStatus: { data: giveawayStatus, isLoading: entry.isLoading && giveaway.data !== null },
    user: { id, isVerified },
    entries,
  });
  return { giveaway: giveaway.data, giveawayStatus, user: { id }, action };
}
