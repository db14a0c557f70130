import { isSignedIn, useAuth0Store } from '@/identity';
import { appState } from '@/platform/app-state';
import { forgetAtServices, registerNotificationOptInLastOpenedAt } from '@/reporting';

import { refetchGetMemberAccount } from './account/account';
import { rememberedAccount } from './account/rememberedAccount';
import { useAuthStore } from './authStore';
import { useMemberScopedModalStore } from './stores/modalStore';

/** Once, at start-up. Whoever comes after a member isn't verified because they were, and has another name outside. */
export function followMember() {
  useAuth0Store.subscribe((now, before) => {
    if (!before.quorvex_id || before.quorvex_id === now.quorvex_id) return;
    useAuthStore.getState().forgetStatus();
    rememberedAccount.forget();
    forgetAtServices();
  });
  // Some prove their status in a browser or by a link in their mail, and come back.
  appState.onChange((state) => {
    const isUnverified = isSignedIn() && !useAuthStore.getState().userIsVerified;
    if (state === 'active' && isUnverified) void refetchGetMemberAccount();
  });
  registerNotificationOptInLastOpenedAt(() =>
    useMemberScopedModalStore.getState().getLastOpenedAt('notification-opt-in'),
  );
}
