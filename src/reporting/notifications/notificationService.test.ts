import { renderHook } from '@testing-library/react-native';

import { marketing } from '@/platform/marketing';
import { push } from '@/platform/push';
import { recorded, steer } from '@/platform/stand-in';
import { promisesRun } from '@/testing/promisesRun';
import { nextStart } from '@/testing/restart';

import { defaultConsentStatuses } from '../consent/consentStatuses';
import { usePrivacyStore } from '../consent/privacyStore';
import { useSystemStore } from '../marketing/systemStore';
import { notificationService } from './notificationService';
import { registerNotificationOptInLastOpenedAt, useNotificationOptInPrompt } from './useNotificationOptInPrompt';

const customerProperties = () => recorded.filter(({ call }) => call === 'identifyCustomer').map(({ args }) => args);

const allow = (bloomReach: boolean) =>
  usePrivacyStore.getState().setConsentStatuses({ ...defaultConsentStatuses, bloomReach });

beforeAll(() => useSystemStore.getState().setIsExponeaConfigured(true));
beforeEach(() => {
  allow(true);
  jest.restoreAllMocks();
  recorded.splice(0);
});

it('tells a member who was never asked from one who refused, where the phone does not', async () => {
  jest.spyOn(push, 'getPermission').mockResolvedValue({ status: 'denied', granted: false, canAskAgain: true });
  expect(await notificationService.checkHasRequestedPermissions()).toBe(false);
  // The question is still open when the app ends.
  jest.spyOn(marketing, 'requestPushAuthorization').mockReturnValueOnce(new Promise(() => {}));
  void notificationService.requestPermissions();
  expect(await notificationService.checkHasRequestedPermissions()).toBe(false);
  steer({ device: { push: 'denied' } });
  expect(await notificationService.requestPermissions()).toBe(false);
  expect(customerProperties()).toEqual([]);
  jest.doMock('@/platform/push', () => ({ push }));
  const later = nextStart(() => jest.requireActual<typeof import('./notificationService')>('./notificationService'));
  for (const service of [notificationService, later.notificationService]) {
    expect(await service.checkHasRequestedPermissions()).toBe(true);
  }
});

it.each([
  ['the address of the phone', async () => 'fcm-token-1', ['fcm-token-1']],
  ['an empty one when there is none', () => Promise.reject(new Error('no push service')), ['']],
  ['none while the push service stays silent, and nobody waits', () => new Promise<string>(() => {}), []],
])('hands the marketing platform %s', async (_, getToken, tokens) => {
  jest.spyOn(push, 'getToken').mockImplementation(getToken);
  steer({ device: { push: 'undetermined' } });
  expect(await notificationService.requestPermissions()).toBe(true);
  await promisesRun();
  expect(customerProperties()).toEqual(
    tokens.map((token) => ({ ids: {}, properties: { google_push_notification_id: token } })),
  );
});

it('does not register the phone for pushes of a platform that the member refuses', async () => {
  allow(false);
  steer({ device: { push: 'granted' } });
  expect(await notificationService.requestPermissions()).toBe(true);
  expect(recorded.map(({ call }) => call)).not.toContain('getToken');
});

it.each([
  ['yesterday, just before midnight', '2025-06-01T23:59:00', 'denied', true],
  ['today, just after midnight', '2025-06-02T00:01:00', 'denied', false],
  ['never', undefined, 'granted', false],
  ['never', undefined, 'unreadable', true],
] as const)('opened %s (%s), pushes %s: offers the prompt %s', async (_, openedAt, permission, isOffered) => {
  jest.useFakeTimers({ now: new Date('2025-06-02T12:00:00') });
  registerNotificationOptInLastOpenedAt(() => openedAt);
  if (permission === 'unreadable') jest.spyOn(push, 'getPermission').mockRejectedValue(new Error('no answer'));
  else steer({ device: { push: permission } });
  const { shouldShowNotificationOptInPrompt } = renderHook(useNotificationOptInPrompt).result.current;
  expect(await shouldShowNotificationOptInPrompt()).toBe(isOffered);
  jest.useRealTimers();
});
