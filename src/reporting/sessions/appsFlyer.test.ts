import { happen, recorded } from '@/platform/stand-in';
import { promisesRun } from '@/testing/promisesRun';

import { startConsentStage } from '../consent/consentStage';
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
  expect(calls()).toEqual(['start']);
  startConsentStage();
  await promisesRun();
  expect(calls()).toEqual(['start']);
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
