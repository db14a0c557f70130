import { happen, recorded } from '@/platform/stand-in';
import { promisesRun } from '@/testing/promisesRun';

import { startConsentStage } from '../consent/consentStage';
import { defaultConsentStatuses } from '../consent/consentStatuses';
import { usePrivacyStore } from '../consent/privacyStore';
import { segment } from '../pipeline/segment';
import { appsFlyer } from './appsFlyer';

const calls = () => recorded.splice(0).map(({ call }) => call);

it('reports by itself only once the member was asked, at this start or at an earlier one', async () => {
  void appsFlyer.start();
  await promisesRun();
  expect(calls()).toEqual([]);
  usePrivacyStore.getState().setAppTrackingGranted(false);
  await appsFlyer.start();
  expect(calls()).toContain('start');
  startConsentStage();
  await promisesRun();
  expect(calls()).toContain('start');
});

it('who refuses the service stays unknown to it, but keeps the link that led to the install', async () => {
  const allow = (isAllowed: boolean) =>
    usePrivacyStore.getState().setConsentStatuses({ ...defaultConsentStatuses, appsFlyer: isAllowed });
  const told = () =>
    recorded
      .splice(0)
      .flatMap(({ service, call, args }) => (service === 'attribution' ? [{ call, ...(args as object) }] : []));
  const [hidden, anonymous] = [
    { call: 'disableAdvertisingIdentifier', isDisabled: true },
    { call: 'anonymizeUser', isAnonymous: true },
  ];
  const start = expect.objectContaining({ call: 'start' });

  await appsFlyer.start();
  expect(told()).toEqual([hidden, start]);
  happen('install', { status: 'failure' });
  expect(told()).toEqual([]);
  happen('install', { status: 'success', data: {} });
  expect(told()).toEqual([hidden, anonymous]);

  allow(true);
  expect(told().slice(-2)).toEqual([
    { ...hidden, isDisabled: false },
    { ...anonymous, isAnonymous: false },
  ]);
  allow(false);
  expect(told().slice(-2)).toEqual([hidden, anonymous]);
  await appsFlyer.start(); // as at a later start of the app
  expect(told()).toEqual([hidden, anonymous, start]);
});

it.each([
  ['a later start', { is_first_launch: false }, []],
  ['an install that nothing led to', { is_first_launch: 'true', af_status: 'Organic' }, [['Organic Install']]],
  [
    'an install that a campaign led to',
    { is_first_launch: true, af_status: 'Non-organic', media_source: 'news', campaign: 'spring' },
    [['Install Attributed', { source: 'news', name: 'spring' }]],
  ],
])('%s', async (_, data, reports) => {
  const trackEvent = jest.spyOn(segment, 'trackEvent').mockResolvedValue();
  usePrivacyStore.getState().setAppTrackingGranted(false);
  await appsFlyer.start();
  happen('install', { status: 'success', data });
  const told = new Set(trackEvent.mock.calls.map(([{ eventName, campaign }]) => JSON.stringify([eventName, campaign])));
  expect([...told]).toEqual(reports.map(([name, campaign]) => JSON.stringify([name, campaign])));
  jest.restoreAllMocks();
});
