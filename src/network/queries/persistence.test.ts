import { onlineManager } from '@tanstack/react-query';
import { persistQueryClientSave } from '@tanstack/react-query-persist-client';

import { clientStorage, persistOptions, restoreQueryClientCache } from './persistence';
import { queryClient } from './queryClient';

beforeAll(() => jest.useFakeTimers());
afterEach(() => queryClient.clear());

async function restart() {
  await persistQueryClientSave({ queryClient, ...persistOptions });
  await jest.advanceTimersByTimeAsync(1000);
  queryClient.clear();
  await restoreQueryClientCache();
}

it('a restart brings back what was known and what waits to be sent, but never the identity card’s code', async () => {
  const send = jest.fn(async () => 'done');
  queryClient.setMutationDefaults(['opt-out'], { mutationFn: send });
  queryClient.setQueryData(['get-partners', 'GB'], ['Larkfield']);
  queryClient.setQueryData(['id-code', 'ada'], 'secret');
  const queryFn = () => Promise.reject(new Error('no route'));
  await queryClient
    .fetchQuery({ queryKey: ['get-partners', 'GB'], queryFn, retry: false, staleTime: 0 })
    .catch(() => {});
  onlineManager.setOnline(false);
  void queryClient
    .getMutationCache()
    .build(queryClient, { mutationKey: ['opt-out'] })
    .execute('ada');

  await restart();
  await restoreQueryClientCache(); // the provider of the cache does it once more
  expect(queryClient.getQueryData(['get-partners', 'GB'])).toEqual(['Larkfield']);
  expect(queryClient.getQueryData(['id-code', 'ada'])).toBeUndefined();

  onlineManager.setOnline(true);
  await queryClient.resumePausedMutations();
  expect(send).toHaveBeenCalledTimes(1);
});

it.each([
  ['an older version’s cache', (text: string) => text.replace(/"buster":"[^"]*"/, '"buster":"0.9.0.1"')],
  ['yesterday’s cache', (text: string) => text.replace(/"timestamp":\d+/, `"timestamp":${Date.now() - 86_400_001}`)],
  ['a torn cache', (text: string) => text.slice(0, 50)],
])('%s is thrown away without a failure', async (_, spoil) => {
  jest.spyOn(console, 'error').mockImplementation();
  jest.spyOn(console, 'warn').mockImplementation();
  queryClient.setQueryData(['get-partners', 'GB'], ['Larkfield']);
  const write = jest.spyOn(clientStorage, 'setItem').mockImplementation((name, text) => {
    write.mockRestore();
    clientStorage.setItem(name, spoil(text));
  });
  await restart();
  expect(queryClient.getQueryData(['get-partners', 'GB'])).toBeUndefined();
});
