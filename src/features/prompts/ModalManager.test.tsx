import { act, fireEvent } from '@testing-library/react-native';
import { Stack, useLocalSearchParams } from 'expo-router';
import { renderRouter, screen } from 'expo-router/testing-library';
import { Text } from 'react-native';

import { ThemeProvider } from '@/design-system';
import { type ModalKind, useMemberScopedModalStore } from '@/member';
import { notificationService, track } from '@/reporting';

import { ModalManager } from './ModalManager';

jest.mock('@/reporting', () => ({ ...jest.requireActual('@/reporting'), track: jest.fn() }));

const GAME = '/games?campaignName=a%2526b&title=Run';

const Page = () => <Text>{JSON.stringify(useLocalSearchParams())}</Text>;

const run = (step: () => void) =>
  act(async () => {
    step();
    await jest.advanceTimersByTimeAsync(50);
  });

type Options = Parameters<ReturnType<typeof useMemberScopedModalStore.getState>['openModal']>[1];

let app: ReturnType<typeof renderRouter>;

async function open(modal: ModalKind, options?: Options) {
  app = renderRouter(
    {
      _layout: () => (
        <ThemeProvider>
          <Stack />
          <ModalManager />
        </ThemeProvider>
      ),
      '(main)/index': Page,
      '(onboarding)/login': Page,
      '(onboarding)/verify': Page,
    },
    { initialUrl: '/' },
  );
  await run(() => useMemberScopedModalStore.getState().openModal(modal, options));
}

const press = (button: string) => run(() => fireEvent.press(screen.getByTestId(button)));
const isOpen = () => useMemberScopedModalStore.getState().modal !== undefined;
const events = () => jest.mocked(track).mock.calls.map(([key, { contentName }]) => [key, contentName]);

beforeEach(() => jest.clearAllMocks());

it.each<[ModalKind, Options, string, string, string, object]>([
  ['sign-in', undefined, 'login', 'favourites sign-in', '/login', {}],
  ['sign-in', { signInVariant: 'games', returnHref: GAME }, 'login', 'games sign-in', '/login', { returnHref: GAME }],
  ['verify', { returnHref: GAME }, 'verify', 'verify', '/verify', { action: 'verify', returnHref: GAME }],
  ['reverify', { returnHref: '' }, 'reverify', 'reverify', '/verify', { action: 'reverify' }],
])('%s with %j leads on, and knows the way back', async (modal, options, button, contentName, path, params) => {
  await open(modal, options);
  await press(`${button}-button`);
  expect(app.getPathname()).toBe(path);
  expect(screen.getByText(JSON.stringify(params))).toBeTruthy();
  expect(isOpen()).toBe(false);
  expect(events()).toEqual([
    ['content impression', contentName],
    ['content interaction', modal],
  ]);
});

it.each<ModalKind>(['sign-in', 'verify', 'reverify'])('%s can be closed, and leads nowhere then', async (modal) => {
  await open(modal);
  await run(() => fireEvent.press(screen.getByRole('button', { name: 'Close' })));
  expect(isOpen()).toBe(false);
  expect(app.getPathname()).toBe('/');
});

describe('turning notifications on', () => {
  const wasAsked = jest.spyOn(notificationService, 'checkHasRequestedPermissions');
  const ask = jest.spyOn(notificationService, 'requestPermissions');
  const openSettings = jest.spyOn(notificationService, 'openAppNotificationSettings');
  const readStatus = jest.spyOn(notificationService, 'getNotificationPermissionStatus');

  it.each([
    ['asks the member', false, 'granted', ask, true],
    ['takes a refusal', false, 'denied', ask, false],
    ['opens the settings once the system no longer asks', true, 'denied', openSettings, false],
  ] as const)('%s', async (_, hasBeenAsked, status, means, isReported) => {
    wasAsked.mockResolvedValue(hasBeenAsked);
    ask.mockResolvedValue(status === 'granted');
    openSettings.mockResolvedValue();
    readStatus.mockResolvedValue({ status, granted: status === 'granted' });
    await open('notification-opt-in');
    await press('turn-on-notifications-button');
    expect([ask, openSettings].filter((way) => way.mock.calls.length > 0)).toEqual([means]);
    expect(events().some(([key]) => key === 'marketing decision')).toBe(isReported);
    expect(isOpen()).toBe(false);
  });

  it('leaves the prompt open when there are no settings to open', async () => {
    wasAsked.mockResolvedValue(true);
    openSettings.mockRejectedValue(new Error('no settings'));
    await open('notification-opt-in');
    await press('turn-on-notifications-button');
    expect(isOpen()).toBe(true);
    await press('remind-me-later-button');
    expect(isOpen()).toBe(false);
  });
});
