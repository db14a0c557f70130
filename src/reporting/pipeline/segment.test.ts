import { trackingPermission } from '@/platform/tracking-permission';
import { happen, recorded } from '@/platform/stand-in';
import { promisesRun } from '@/testing/promisesRun';

import { defaultConsentStatuses } from '../consent/consentStatuses';
import { usePrivacyStore } from '../consent/privacyStore';
import { track } from '../events/track';
import { useSystemStore } from '../marketing/systemStore';
import { noResolvers } from './contentProperties';
import { segment } from './segment';

const all = Object.fromEntries(Object.keys(defaultConsentStatuses).map((service) => [service, true]));
const allow = (statuses: Partial<typeof defaultConsentStatuses>) =>
  usePrivacyStore.getState().setConsentStatuses({ ...defaultConsentStatuses, ...statuses });

/** Who got an event, by its name on the wire. */
const receiversOf = (name: string) =>
  recorded.filter(({ call }) => call.endsWith(` ${name}`)).map(({ service }) => service);

beforeAll(() => useSystemStore.getState().setIsExponeaConfigured(true));
beforeEach(() => recorded.splice(0));

it('delivers nothing until the member was asked, and then to those whom they allow', async () => {
  await segment.identify({ userId: '00112233-4455-6677-8899-aabbccddeeff' });
  void track('perk accessed', { perkId: 'p1' });
  await promisesRun();
  expect(recorded).toEqual([]);

  allow(all);
  segment.startConsentPlugin();
  await promisesRun();
  expect(receiversOf('Perk Accessed')).toEqual(['segment', 'AppsFlyer', 'Firebase']);
  expect(recorded).toContainEqual({
    service: 'segment',
    call: 'identify',
    args: { userId: 'MyIRAFVEd2aImaq7zN3u_w==' },
  });

  recorded.splice(0);
  const counters = { clickUrl: 'http://ads.localhost/c/1', thirdPartyClickUrl: 'http://ads.localhost/c/2' };
  const fetch = jest.spyOn(globalThis, 'fetch').mockResolvedValue(new Response());
  void track('content interaction', counters);
  void track('screen view', { screenPathname: '/' });
  await promisesRun();
  expect(receiversOf('Content Interaction')).toEqual(['segment', 'Firebase', 'Kevel']);
  expect(fetch.mock.calls.flat()).toEqual(Object.values(counters));
  expect(receiversOf('Content Home Feed')).toEqual(['segment', 'Firebase', 'DirectBloomreach', 'DirectUXCam']);
  expect(recorded).toContainEqual(
    expect.objectContaining({
      call: 'event screen_visit',
      args: expect.objectContaining({ screen_name: 'Content Home Feed' }),
    }),
  );
  expect(recorded).toContainEqual(
    expect.objectContaining({ call: 'logEvent', args: expect.objectContaining({ name: 'Content_Interaction' }) }),
  );

  allow({ ...all, segment: false, uxCam: false });
  void track('screen view', { screenPathname: '/' });
  await promisesRun();
  expect(receiversOf('Content Home Feed').slice(4)).toEqual(['Firebase', 'DirectBloomreach']);
});

it.each([
  ['segment', ['segment'], ['segment']],
  ['appsFlyer', ['AppsFlyer'], []],
  ['googleAnalyticsForFirebase', ['Firebase'], ['Firebase']],
  ['bloomReach', [], ['DirectBloomreach']],
  ['uxCam', [], ['DirectUXCam']],
] as const)('whoever refuses %s alone is heard by all others', async (service, deafToEvent, deafToScreen) => {
  const hearing = async () => {
    recorded.splice(0);
    void track('perk accessed', { perkId: 'p1' });
    void track('screen view', { screenPathname: '/' });
    await promisesRun();
    return { event: receiversOf('Perk Accessed'), screen: receiversOf('Content Home Feed') };
  };
  const without = (all: string[], deaf: readonly string[]) =>
    all.filter((receiver) => !deaf.some((one) => one === receiver));
  segment.startConsentPlugin();
  allow(all);
  const everybody = await hearing();
  expect([...everybody.event, ...everybody.screen]).toEqual(expect.arrayContaining([...deafToEvent, ...deafToScreen]));
  allow({ ...all, [service]: false });
  expect(await hearing()).toEqual({
    event: without(everybody.event, deafToEvent),
    screen: without(everybody.screen, deafToScreen),
  });
});

it('keeps what may be a secret out of links, but asks for the addresses of adverts as they are', async () => {
  allow(all);
  segment.startConsentPlugin();
  const ask = jest.spyOn(globalThis, 'fetch').mockResolvedValue(new Response());
  const link = '/reset?token=SECRET&utm_source=mail';
  void track('in-app message clicked', { deepLink: link, buttonUrl: link });
  void track('content interaction', { clickUrl: 'http://ads.localhost/c?a=1' });
  await promisesRun();
  const cut = '/reset?utm_source=mail';
  expect(recorded.map(({ args }) => args)).toContainEqual(expect.objectContaining({ deepLink: cut, buttonUrl: cut }));
  expect(JSON.stringify(recorded)).not.toContain('SECRET');
  expect(ask).toHaveBeenCalledWith('http://ads.localhost/c?a=1');
  ask.mockRestore();
});

it('reads the advertising identifier only while tracking is allowed, once for each visit of the app', async () => {
  segment.init(noResolvers);
  const read = jest.spyOn(trackingPermission, 'getAdvertisingId');
  void track('id shown', {});
  await promisesRun();
  expect(read).not.toHaveBeenCalled();
  usePrivacyStore.getState().setAppTrackingGranted(true);
  void track('id shown', {});
  void track('id shown', {});
  await promisesRun();
  expect(read).toHaveBeenCalledTimes(1);
  happen('appstate', { state: 'active' });
  void track('id shown', {});
  await promisesRun();
  expect(read).toHaveBeenCalledTimes(2);
});
