import { renderHook } from '@testing-library/react-native';

import { happen, recorded, steer } from '@/platform/stand-in';

import { startConsentStage } from '../consent/consentStage';
import { segment } from '../pipeline/segment';
import { Exponea } from './exponea';
import { useSystemStore } from './systemStore';
import { useExponeaInAppMessages } from './useExponeaInAppMessages';
import { useExponeaNotifications } from './useExponeaNotifications';

const trackEvent = jest.spyOn(segment, 'trackEvent').mockResolvedValue();
const isConfigured = () => useSystemStore.getState().isExponeaConfigured;
const configurations = () => recorded.filter(({ call }) => call === 'configure').length;

it('starts after the question of consent, and then tells the platform who the member is', async () => {
  await Exponea.identifyCustomer('00112233-4455-6677-8899-aabbccddeeff');
  steer({ device: { marketing: { configured: false, blocks: {} } } });
  const initialised = Exponea.initialise();
  await new Promise((resolve) => setTimeout(resolve, 0));
  expect(recorded).toEqual([]);
  startConsentStage();
  await initialised;
  expect(isConfigured()).toBe(false);
  expect(recorded.filter(({ call }) => call === 'identifyCustomer')).toEqual([]);

  steer({ device: { marketing: { configured: true, blocks: {} } } });
  await Exponea.initialise();
  expect(isConfigured()).toBe(true);
  expect(recorded).toContainEqual(expect.objectContaining({ call: 'setLogLevel', args: { level: 'ERROR' } }));
  expect(recorded).toContainEqual(
    expect.objectContaining({ call: 'configure', args: expect.objectContaining({ isTalkative: false }) }),
  );

  await Exponea.initialise();
  expect(configurations()).toBe(2);
  expect(recorded.filter(({ call }) => call === 'identifyCustomer')).toEqual([
    {
      service: 'marketing',
      call: 'identifyCustomer',
      args: { ids: { websafeid: 'MyIRAFVEd2aImaq7zN3u_w==' }, properties: {} },
    },
  ]);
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
    unmount();
    happen('push', { action: 'deeplink', url: 'quorvex://saved' });
    expect(trackEvent).toHaveBeenCalledTimes(1);
  });
});
