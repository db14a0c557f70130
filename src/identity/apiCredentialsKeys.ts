import type { ApiCredentialsKey } from '@/platform/identity-provider';
import { persistedStorage } from '@/storage';

const NAME = 'api-credentials-keys';

/**
 * For which audiences and scopes the device may hold a token. The phone's SDK keeps those tokens when a member signs
 * out, and would hand them to the next one.
 */
export const apiCredentialsKeys = {
  list: () => JSON.parse(persistedStorage.getItem(NAME) ?? '[]') as ApiCredentialsKey[],
  add({ audience, scope }: ApiCredentialsKey) {
    const known = apiCredentialsKeys.list();
    if (known.some((key) => key.audience === audience && key.scope === scope)) return;
    persistedStorage.setItem(NAME, JSON.stringify([...known, { audience, scope }]));
  },
};
