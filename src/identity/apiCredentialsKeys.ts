import type { ApiCredentialsKey } from '@/platform/identity-provider';
import { persistedStorage } from '@/storage';

const NAME = 'api-credentials-keys';

function list(): ApiCredentialsKey[] {
  try {
    return JSON.parse(persistedStorage.getItem(NAME) ?? '[]');
  } catch {
    return []; // torn: else nobody could sign out here any more
  }
}

/**
 * For which audiences and scopes the device may hold a token. The phone's SDK keeps those tokens when a member signs
 * out, and would hand them to the next one.
 */
export const apiCredentialsKeys = {
  list,
  add({ audience, scope }: ApiCredentialsKey) {
    const known = list();
    if (known.some((key) => key.audience === audience && key.scope === scope)) return;
    persistedStorage.setItem(NAME, JSON.stringify([...known, { audience, scope }]));
  },
};
