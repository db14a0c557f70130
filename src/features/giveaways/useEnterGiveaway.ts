import { useEffect, useEffectEvent, useRef } from 'react';

import { useMemberScopedGiveawayEntryStore, usePostGiveawayEntry } from '@/data';
import { useAuth0Store } from '@/identity';
import { useMemberScopedModalStore } from '@/member';
import { track, useNotificationOptInPrompt } from '@/reporting';

import type { ShownGiveaway } from './shownGiveaway';

const memberNow = () => useAuth0Store.getState().quorvex_id;

/**
 * Enters the member. The device is the only one that remembers an entry, so it's kept whether or not the screen is still
 * there when the answer comes.
 */
export function useEnterGiveaway(giveawayId: string) {
  const { mutateAsync, isPending, isSuccess, error } = usePostGiveawayEntry();
  const { shouldShowNotificationOptInPrompt } = useNotificationOptInPrompt();
  const mayAskForPushes = useRef(false);

  const askForPushes = useEffectEvent(() => {
    if (mayAskForPushes.current) useMemberScopedModalStore.getState().openModal('notification-opt-in');
  });
  useEffect(() => () => askForPushes(), []);

  async function enter({ endDate, competitionName }: ShownGiveaway) {
    const member = memberNow();
    try {
      await mutateAsync({ giveawayId });
    } catch {
      return; // the screen shows it
    }
    if (memberNow() !== member) return;
    useMemberScopedGiveawayEntryStore.getState().addGiveawayEntry(giveawayId);
    void track('competition entered', {
      endDate,
      contentName: competitionName,
      contentType: 'competition',
      benefitId: giveawayId,
    });
    mayAskForPushes.current = await shouldShowNotificationOptInPrompt();
  }

  return { enter, isEntering: isPending, hasEntered: isSuccess, error };
}
