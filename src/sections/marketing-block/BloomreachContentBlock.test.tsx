import { act, screen } from '@testing-library/react-native';

import { makeMutable } from 'react-native-reanimated';

import { useAuth0Store } from '@/identity';
import { marketing } from '@/platform/marketing';
import { happen, recorded, steer } from '@/platform/stand-in';

import { segment, useSystemStore } from '@/reporting';
import { renderScreen } from '@/testing/renderScreen';
import { signIn } from '@/testing/services';

import { BloomreachContentBlock } from './BloomreachContentBlock';

const push = jest.fn();
const trackEvent = jest.spyOn(segment, 'trackEvent').mockResolvedValue();

const PLACE = 'home_block';
const contentBlock = { id: 'cb-1', name: 'Spring banner' };
const tell = (happening: object) =>
  act(async () => happen('block', { placeholderId: PLACE, contentBlock, ...happening }));
const counted = () =>
  recorded
    .splice(0)
    .filter(({ call }) => call.startsWith('content block'))
    .map(({ call }) => call);

const Place = ({ id = PLACE }) => (
  <BloomreachContentBlock placeholderId={id} isVisible={makeMutable(true)} onOpen={push} />
);

async function show(answers = {}) {
  steer({ device: { marketing: { configured: true, blocks: { [PLACE]: contentBlock, other: contentBlock } } } });
  useSystemStore.getState().setIsExponeaConfigured(true);
  recorded.splice(0);
  push.mockClear();
  trackEvent.mockClear();
  return renderScreen(<Place />, { answers });
}

const isShowing = () => screen.queryByText('Spring banner') !== null;

it('counts as seen when it comes into view, and takes no room without content', async () => {
  const { rerender } = await show();
  expect(isShowing()).toBe(true);
  expect(counted()).toEqual(['content block shown']);
  expect(trackEvent.mock.calls).toEqual([
    [expect.objectContaining({ eventName: 'Content Impression', placement: PLACE })],
  ]);
  await tell({ event: 'none' });
  expect(isShowing()).toBe(false);
  rerender(<Place id="other" />); // a list hands its rows on
  expect(await screen.findByText('Spring banner')).toBeTruthy();
  act(() => useSystemStore.getState().setIsExponeaConfigured(false)); // the member withdraws their consent
  expect(isShowing()).toBe(false);
});

it.each([
  ['a link to a place in the app', { type: 'deeplink', url: 'quorvex://saved-nowhere' }, true, 0],
  ['a list', { type: 'deeplink', url: 'quorvex://lists/summer' }, true, 1],
  ['a closing action, whatever its link', { type: 'close', url: 'quorvex://lists/summer' }, false, 0],
  ['an action without a link', { type: 'browser' }, false, 0],
])('a press on %s', async (_, action, stays, routes) => {
  await show();
  await tell({ event: 'click', action });
  expect(isShowing()).toBe(stays);
  expect(push).toHaveBeenCalledTimes(routes);
  expect(counted()).toContain('content block click');
  expect(trackEvent.mock.lastCall?.[0]).toMatchObject({ eventName: 'Content Interaction' });
});

it('there is none for a visitor, but one for the member who signs in', async () => {
  await show({
    'GET account/account/member': () => ({ id: useAuth0Store.getState().quorvex_id ?? 'visitor', state: 'Anon' }),
  });
  await tell({ event: 'none' });
  expect(isShowing()).toBe(false);
  act(() => signIn('ada'));
  expect(await screen.findByText('Spring banner')).toBeTruthy();
});

it.each(['error', 'close'])('goes away after its "%s", also when that can not be counted', async (event) => {
  await show();
  jest.spyOn(marketing, 'trackContentBlock').mockRejectedValueOnce(new Error('offline'));
  await tell({ event, errorMessage: 'broken' });
  expect(isShowing()).toBe(false);
});
