import { useAuth0Store } from '@/identity';
import { forgetAtServices, registerNotificationOptInLastOpenedAt } from '@/reporting';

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
  registerNotificationOptInLastOpenedAt(() =>
    useMemberScopedModalStore.getState().getLastOpenedAt('notification-opt-in'),
  );
}
