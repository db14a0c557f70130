import { consentPlatform } from '@/platform/consent';

import { CONSENT_TEMPLATE_IDS } from './consentStatuses';
import { PrivacyConsent } from './privacyConsent';

beforeEach(() => jest.useFakeTimers());

it('gives a slow platform ten chances, and a new set-up when the member wants to be asked after a failed one', async () => {
  const configure = jest.spyOn(consentPlatform, 'configure');
  const getStatus = jest.spyOn(consentPlatform, 'getStatus').mockRejectedValue(new Error('not ready'));
  const failed = expect(PrivacyConsent.initialize()).rejects.toThrow('not ready');
  await jest.advanceTimersByTimeAsync(900);
  await failed;
  expect(getStatus).toHaveBeenCalledTimes(10);
  const refused = expect(PrivacyConsent.showConsentPrompt()).rejects.toThrow('not ready');
  await jest.advanceTimersByTimeAsync(900);
  await refused;

  getStatus.mockReset().mockResolvedValue({ shouldCollectConsent: true, consents: [] });
  for (let misses = 0; misses < 9; misses++) getStatus.mockRejectedValueOnce(new Error('not ready'));
  const showFirstLayer = jest.spyOn(consentPlatform, 'showFirstLayer').mockImplementation(async () => {
    await consentPlatform.getStatus(); // as the platform itself does
    return [{ templateId: CONSENT_TEMPLATE_IDS.segment, status: true }];
  });
  const ready = Promise.all([PrivacyConsent.showConsentPrompt(), PrivacyConsent.initialize()]);
  await jest.advanceTimersByTimeAsync(900);
  expect(await ready).toMatchObject([{ segment: true }, { shouldCollectConsent: true }]);
  expect(showFirstLayer).toHaveBeenCalledTimes(1);
  expect(configure).toHaveBeenCalledTimes(3);
});
