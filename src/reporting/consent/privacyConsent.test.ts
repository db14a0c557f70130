import { consentPlatform } from '@/platform/consent';

import { PrivacyConsent } from './privacyConsent';

beforeEach(() => jest.useFakeTimers());

it('gives a slow platform ten chances, and a new set-up after a failed one', async () => {
  const configure = jest.spyOn(consentPlatform, 'configure');
  const getStatus = jest.spyOn(consentPlatform, 'getStatus').mockRejectedValue(new Error('not ready'));
  const failed = expect(PrivacyConsent.initialize()).rejects.toThrow('not ready');
  await jest.advanceTimersByTimeAsync(900);
  await failed;
  expect(getStatus).toHaveBeenCalledTimes(10);

  getStatus.mockReset().mockResolvedValue({ shouldCollectConsent: true, consents: [] });
  for (let misses = 0; misses < 9; misses++) getStatus.mockRejectedValueOnce(new Error('not ready'));
  const ready = Promise.all([PrivacyConsent.initialize(), PrivacyConsent.initialize()]);
  await jest.advanceTimersByTimeAsync(900);
  expect((await ready).map(({ shouldCollectConsent }) => shouldCollectConsent)).toEqual([true, true]);
  expect(configure).toHaveBeenCalledTimes(2);
});
