import type { View } from 'react-native';

import { recorded } from '@/platform/stand-in';

import { defaultConsentStatuses } from '../consent/consentStatuses';
import { usePrivacyStore } from '../consent/privacyStore';
import { unrecorded, uxCam } from './uxCam';

const allow = (isAllowed: boolean) =>
  usePrivacyStore.getState().setConsentStatuses({ ...defaultConsentStatuses, uxCam: isAllowed });
const calls = () => recorded.splice(0).map(({ call }) => call);

it('records only while the member allows it and the start-up has asked for it', async () => {
  allow(true);
  allow(false);
  expect(calls()).toEqual([]);

  await uxCam.initialize();
  expect(calls()).toEqual([]);
  allow(true);
  expect(calls()).toEqual(['start']);
  allow(false);
  expect(calls()).toEqual(['stop']);
});

it('records from the start for a member who allowed it earlier', async () => {
  allow(true);
  calls();
  await uxCam.initialize();
  expect(calls()).toEqual(['start']);
});

it('hides what is for the member only, also when the recording begins later', async () => {
  allow(true);
  const show = unrecorded.ref({} as View);
  expect(calls()).toEqual(['occludeSensitiveView']);
  await uxCam.initialize();
  expect(calls()).toEqual(['start', 'occludeSensitiveView']);
  show?.();
  await uxCam.initialize();
  expect(calls()).toEqual(['start']);
});
