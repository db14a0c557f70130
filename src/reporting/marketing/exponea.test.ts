import { renderHook } from '@testing-library/react-native';

import { happen, recorded, steer } from '@/platform/stand-in';
import { promisesRun } from '@/testing/promisesRun';

import { defaultConsentStatuses } from '../consent/consentStatuses';
import { usePrivacyStore } from '../consent/privacyStore';
import { segment } from '../pipeline/segment';
import { Exponea } from './exponea';
import { useSystemStore } from './systemStore';
import { useExponeaInAppMessages } from './useExponeaInAppMessages';
import { useExponeaNotifications } from './useExponeaNotifications';

const trackEvent = jest.spyOn(segment, 'trackEvent').mockResolvedValue();
const isConfigured = () => useSystemStore.getState().isExponeaConfigured;
const allow = (bloomReach: boolean) =>
  usePrivacyStore.getState().setConsentStatuses({ ...defaultConsentStatuses, bloomReach });

it('runs with the member’s consent only, and then begins with who that is', async () => {
  steer({ device: { marketing: { configured: true, blocks: {} } } });
  await Exponea.initialise();
  await Exponea.identifyCustomer('00112233-4455-6677-8899-aabbccddeeff');
  await Exponea.setCustomerProperty('deviceLanguagePreference', 'en-GB');
  await Exponea.setCustomerProperty('google_push_notification_id', 'phone');
  await Exponea.trackEvent('refused', {});
  const anonymized = Exponea.anonymizeCustomer();
  expect(recorded).toEqual([]);

  allow(true);
  await Exponea.trackEvent('screen_visit', {});
  await anonymized;
  expect(isConfigured()).toBe(true);
  expect(recorded.splice(0).map(({ call, args }) => [call, args])).toEqual([
    ['setLogLevel', { level: 'ERROR' }],
    ['configure', { address: 'local', isTalkative: false }],
    ['anonymizeCustomer', null],
    [
      'identifyCustomer',
      {
        ids: { websafeid: 'MyIRAFVEd2aImaq7zN3u_w==' },
        properties: { deviceLanguagePreference: 'en-GB', google_push_notification_id: 'phone' },
      },
    ],
    ['event screen_visit', {}],
  ]);

  allow(false);
  expect(isConfigured()).toBe(false);
  expect(recorded.map(({ call }) => call)).toEqual(['stop']);
});

it('stays off when the member thinks better of it while it starts', async () => {
  recorded.splice(0);
  allow(true);
  allow(false);
  await promisesRun();
  expect(isConfigured()).toBe(false);
  expect(recorded.at(-1)?.call).toBe('stop');
});

it('is off when it can’t be configured', async () => {
  steer({ device: { marketing: { configured: false, blocks: {} } } });
  allow(true);
  await promisesRun();
  expect(isConfigured()).toBe(false);
});

it('runs from the start for a member who allowed it earlier', async () => {
  steer({ device: { marketing: { configured: true, blocks: {} } } });
  allow(true);
  useSystemStore.getState().setIsExponeaConfigured(false);
  await Exponea.initialise();
  expect(isConfigured()).toBe(true);
});

describe('reports', () => {
  beforeEach(() => {
    trackEvent.mockClear();
    useSystemStore.getState().setIsExponeaConfigured(true);
  });

  it.each([
    ['shown', { id: 'm1' }, 'Content Impression', 'Bloomreach - Modal - m1'],
    ['click', { variantId: 3 }, 'In-app Message Clicked', 'Bloomreach - Modal - Variant 3'],
    ['close', {}, 'In-app Message Closed', 'Bloomreach - Modal'],
  ])('a message that was %s', (event, message, eventName, contentName) => {
    renderHook(useExponeaInAppMessages);
    happen('inapp', { event, message, button: { text: 'Go' }, interaction: true });
    expect(trackEvent.mock.calls).toEqual([[expect.objectContaining({ eventName, contentName })]]);
  });

  it('an opened push with its campaign, and leaves the way there to the system', () => {
    const { unmount } = renderHook(useExponeaNotifications);
    const additionalData = { utm_source: 's', campaign: 'c1', messageId: 7 };
    happen('push', { action: 'web', url: 'https://elsewhere.example' });
    happen('push', { action: 'deeplink', additionalData });
    expect(trackEvent).not.toHaveBeenCalled();
    happen('push', { action: 'deeplink', url: 'quorvex://saved', additionalData });
    expect(trackEvent.mock.calls).toEqual([
      [
        {
          eventName: 'Push Notification Clicked',
          utm_source: 's',
          utm_campaign: 'c1',
          messageId: '7',
          deepLink: 'quorvex://saved',
        },
      ],
    ]);
    happen('push', {
      action: 'deeplink',
      url: 'quorvex://saved',
      additionalData: { utm_campaign: 'u1', campaign: 'c1' },
    });
    expect(trackEvent.mock.lastCall?.[0].utm_campaign).toBe('u1');
    unmount();
    happen('push', { action: 'deeplink', url: 'quorvex://saved' });
    expect(trackEvent).toHaveBeenCalledTimes(2);
  });
});
