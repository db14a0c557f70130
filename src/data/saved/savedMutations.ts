import { useMutation } from '@tanstack/react-query';

import { MEMBER_SAVED_API_BASE_URL } from '@/config';
import { useAuth0Store } from '@/identity';
import { useAuthStore } from '@/member';
import { apiClient, memberHeader, pathSegment } from '@/network';

import { changeSaved } from './changeSaved';
import { type ListChange, adding, removing } from './listChanges';

interface SavedChange {
  id: string;
  change: ListChange;
  method: 'POST' | 'DELETE';
  path: string;
  body?: object;
  /** Error for an answer that is neither a refusal nor 200. */
  failure: string;
}

export interface SaveablePerk {
  id: string;
  channel: string;
  isBoosted?: boolean;
  partnerId: string;
  subdomain?: string;
}

export const savingOffer = ({ offerId }: { offerId: string }): SavedChange => ({
  id: offerId,
  change: adding({ id: offerId, type: 'OFFER' }),
  method: 'POST',
  path: '/offers',
  body: { offerId },
  failure: 'Failed to save offer',
});

const unsavingOffer = ({ offerId }: { offerId: string }): SavedChange => ({
  id: offerId,
  change: removing(offerId),
  method: 'DELETE',
  path: `/offers/${pathSegment(offerId)}`,
  failure: 'Failed to delete offer',
});

export const savingPerk = (
  { id, channel, isBoosted, partnerId, subdomain }: SaveablePerk,
  region: string,
): SavedChange => ({
  id,
  change: adding({ id, type: 'PERK', channel, subdomain, region, isBoosted, partnerId }),
  method: 'POST',
  path: '/perks',
  body: { id, channel, isBoosted, partnerId, region, subdomain },
  failure: 'Failed to save offer',
});

const unsavingPerk = ({ id, channel, isBoosted, partnerId, subdomain }: SaveablePerk, region: string): SavedChange => ({
  id,
  change: removing(id),
  method: 'DELETE',
  path: '/perks',
  body: { id, region, channel, partnerId, isBoosted, subdomain },
  failure: 'Failed to delete perk',
});

export const savingPartner = ({
  partnerId,
  isAutoSaved,
}: {
  partnerId: string;
  isAutoSaved: boolean;
}): SavedChange => ({
  id: partnerId,
  change: adding({ id: partnerId, type: 'BRAND', isAutoSaved }),
  method: 'POST',
  path: '/brands',
  body: { brandId: partnerId, isAutoSaved },
  failure: 'Failed to save partner',
});

const unsavingPartner = ({ partnerId }: { partnerId: string }): SavedChange => ({
  id: partnerId,
  change: removing(partnerId),
  method: 'DELETE',
  path: `/brands/${pathSegment(partnerId)}`,
  failure: 'Failed to delete partner',
});

async function request(subject: string | null, { method, path, body, failure }: SavedChange) {
  const { status } = await apiClient.request({
    method,
    url: MEMBER_SAVED_API_BASE_URL + path,
    data: body,
    headers: memberHeader(subject),
  });
  if (status !== 200) throw new Error(failure);
}

/** Without a member there is no list to change, and the request fails before it's sent. */
export const sendSavedChange = (subject: string | null, saved: SavedChange) =>
  subject ? changeSaved(subject, saved.id, saved.change, () => request(subject, saved)) : request(subject, saved);

/** The press isn't held up by a missing connection: the request is tried at once, and only once. */
function useSavedMutation<Input>(toChange: (input: Input, region: string) => SavedChange) {
  const subject = useAuth0Store((state) => state.sub);
  const region = useAuthStore((state) => state.userRegion);
  return useMutation({
    networkMode: 'offlineFirst',
    mutationFn: (input: Input) => sendSavedChange(subject, toChange(input, region)),
  });
}

export const useSaveOffer = () => useSavedMutation(savingOffer);
export const useUnsaveOffer = () => useSavedMutation(unsavingOffer);
export const useSavePerk = () => useSavedMutation(savingPerk);
export const useUnsavePerk = () => useSavedMutation(unsavingPerk);
export const useSavePartner = () => useSavedMutation(savingPartner);
export const useUnsavePartner = () => useSavedMutation(unsavingPartner);
