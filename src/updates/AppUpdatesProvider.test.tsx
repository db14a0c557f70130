import { act, render } from '@testing-library/react-native';

import { happen, recorded, steer } from '@/platform/stand-in';

import { AppUpdatesProvider, getUpdateStatus } from './AppUpdatesProvider';

const idle = { isChecking: false, isUpdateAvailable: false, isDownloading: false, isUpdatePending: false };
const error = new Error('The update service does not answer');

it.each([
  ['UP_TO_DATE', {}],
  ['CHECKING', { isChecking: true }],
  ['CHECK_ERROR', { checkError: error, isChecking: true }],
  ['UPDATE_AVAILABLE', { isUpdateAvailable: true, checkError: error }],
  ['DOWNLOADING', { isDownloading: true, isUpdateAvailable: true }],
  ['DOWNLOAD_ERROR', { downloadError: error, isUpdateAvailable: true }],
  ['UPDATE_PENDING', { isUpdatePending: true, downloadError: error }],
])('%s', (status, state) => expect(getUpdateStatus({ ...idle, ...state })).toBe(status));

it('looks for an update each time the app comes to the front, and never restarts by itself', async () => {
  steer({ device: { update: 'available' } });
  render(<AppUpdatesProvider />);
  for (const state of ['active', 'background', 'active', 'background', 'active']) {
    await act(async () => happen('appstate', { state }));
  }
  const calls = recorded.filter(({ service }) => service === 'updates').map(({ call }) => call);
  expect(calls).toEqual(['check', 'check', 'check']);
});
