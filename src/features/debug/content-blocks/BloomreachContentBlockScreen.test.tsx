import { act, screen } from '@testing-library/react-native';
import { router } from 'expo-router';

import { opener } from '@/platform/opener';
import { happen, recorded } from '@/platform/stand-in';
import { useSystemStore } from '@/reporting';
import { renderScreen } from '@/testing/renderScreen';

import { BloomreachContentBlockScreen } from './BloomreachContentBlockScreen';

const push = jest.spyOn(router, 'push').mockImplementation(() => {});
const openOutside = jest.spyOn(opener, 'open').mockResolvedValue();

const tell = (happening: object) =>
  act(async () => happen('block', { placeholderId: 'app-placeholder-test', ...happening }));
const lines = () => screen.getAllByText(/^\[.*\] /).map(({ props }) => String(props.children).replace(/^\[.*?\] /, ''));

async function open(isConfigured = true) {
  useSystemStore.getState().setIsExponeaConfigured(isConfigured);
  await renderScreen(<BloomreachContentBlockScreen />);
  recorded.splice(0);
  push.mockClear();
  openOutside.mockClear();
}

it.each([
  ['a place in the app', { type: 'deeplink', url: 'quorvex://lists/summer' }, 1, 0],
  ['a page', { type: 'browser', url: 'https://shop.example' }, 0, 1],
  ['an action that closes', { type: 'close', url: 'https://shop.example' }, 0, 0],
  ['an action without an address', { type: 'browser', url: undefined }, 0, 0],
])('follows a press on %s, and counts it', async (_, action, inside, outside) => {
  await open();
  await tell({ event: 'click', contentBlock: { id: 'cb-1' }, action });
  expect(push).toHaveBeenCalledTimes(inside);
  expect(openOutside).toHaveBeenCalledTimes(outside);
  expect(recorded).toContainEqual(expect.objectContaining({ call: 'content block click' }));
  expect(lines()[0]).toBe(`Action clicked: type=${action.type}, url=${action.url ?? 'none'}`);
});

it('shows the last twenty events, the newest first', async () => {
  await open();
  for (let number = 1; number <= 25; number++)
    await tell({ event: 'close', contentBlock: { name: `block ${number}` } });
  expect(lines()).toHaveLength(20);
  expect(lines()[0]).toBe('Content block closed: block 25');
  expect(lines()[19]).toBe('Content block closed: block 6');
});

it('waits for a platform that isn’t there yet', async () => {
  await open(false);
  expect(screen.getByText('Exponea Not Configured')).toBeTruthy();
  await act(async () => useSystemStore.getState().setIsExponeaConfigured(true));
  await tell({ event: 'shown', contentBlock: {} });
  expect(lines()[0]).toBe('Message shown: app-placeholder-test');
});
