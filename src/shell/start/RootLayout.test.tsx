import { Stack } from 'expo-router';
import { act, fireEvent, renderRouter, screen } from 'expo-router/testing-library';
import { useRef } from 'react';
import { Text } from 'react-native';

import { Saveable } from '@/cards';
import { BottomSheetModalComponent, type BottomSheetHandleRef } from '@/design-system';
import { useAppStatsStore } from '@/logging';
import { useOnboardingStore } from '@/member';
import { splash } from '@/platform/splash';
import { happen, recorded, steer } from '@/platform/stand-in';
import { usePrivacyStore } from '@/reporting';
import { signIn } from '@/testing/members';
import { requests, serve } from '@/testing/services';

import { RootLayout } from './RootLayout';

const calls = () => recorded.map(({ call }) => call);
const wait = () => act(() => jest.advanceTimersByTimeAsync(1000));

const VISITOR = { id: 'visitor', state: 'Anon', regionCode: 'GB', cultureCode: 'en-GB' };

const Root = () => <RootLayout />;
const Plain = () => <Stack />;

it.each([
  ['once the questions of privacy are answered', false, true],
  ['by the journey where there is one', true, false],
])('newcomers are asked about pushes %s', async (_, hasJourney, isAskedAtStart) => {
  usePrivacyStore.getState().clear();
  steer({ flags: { OnboardingFlow: hasJourney }, device: { consent: null } });
  serve({ 'GET account/account/member': VISITOR });
  recorded.splice(0);
  renderRouter({ _layout: Root, '(main)/_layout': Plain, '(main)/index': () => null }, { initialUrl: '/' });
  await wait();
  expect(calls()).toContain('banner shown');
  expect(calls()).not.toContain('requestPushAuthorization');
  steer({ device: { consent: true } });
  await wait();
  expect(calls().includes('requestPushAuthorization')).toBe(isAskedAtStart);
  expect(calls()).toContain('setBadgeCount');
});

it('a first start covers the app, and asks nothing, until it’s known who uses it', async () => {
  usePrivacyStore.getState().clear();
  steer({ device: { consent: null } });
  recorded.splice(0);
  const hide = jest.spyOn(splash, 'hide');
  let answer = (_: object) => {};
  serve({ 'GET account/account/member': () => new Promise((resolve) => (answer = resolve)) });
  renderRouter({ _layout: Root, '(main)/_layout': Plain, '(main)/index': () => null }, { initialUrl: '/' });
  await wait();
  expect(hide).not.toHaveBeenCalled();
  expect(calls()).not.toContain('banner shown');
  answer(VISITOR);
  await wait();
  await wait();
  expect(hide).toHaveBeenCalled();
  expect(calls()).toContain('banner shown');
});

it('lets a known member in although no service answers', async () => {
  serve({ 'GET account/account/member': () => new Promise(() => {}) });
  await signIn('ada');
  const hide = jest.spyOn(splash, 'hide').mockClear();
  renderRouter({ _layout: Root, '(main)/_layout': Plain, '(main)/index': () => null }, { initialUrl: '/' });
  await act(() => jest.advanceTimersByTimeAsync(100));
  expect(hide).toHaveBeenCalledTimes(1);
});

describe('in the whole app', () => {
  /** Brings what several screens have. */
  function Screen() {
    const menu = useRef<BottomSheetHandleRef>(null);
    return (
      <Saveable type="brand" brand={{ id: 'brand' }}>
        <Text onPress={() => menu.current?.present()}>Photo</Text>
        <BottomSheetModalComponent ref={menu}>
          <Text>Camera</Text>
        </BottomSheetModalComponent>
      </Saveable>
    );
  }

  let app: ReturnType<typeof renderRouter>;

  beforeEach(async () => {
    recorded.splice(0);
    steer({ flags: { xcam: false }, device: { consent: true } });
    serve({ 'GET account/account/member': { ...VISITOR, id: 'id-ada', state: 'Verified' } });
    await signIn('ada');
    useOnboardingStore.getState().setLandingScreenActioned();
    const routes = { _layout: Root, '(main)/_layout': Plain, '(main)/index': Screen, '(main)/lists/[id]': () => null };
    app = renderRouter({ ...routes, '+not-found': () => null }, { initialUrl: '/' });
    await wait();
  });

  it('hearts save, menus open, and each start counts and looks for updates', async () => {
    act(() => happen('appstate', { state: 'active' }));
    expect(calls()).toContain('check');
    fireEvent.press(screen.getByTestId('save-button'));
    fireEvent.press(screen.getByText('Photo'));
    await wait();
    expect(requests).toContain('POST saved/brands');
    expect(screen.getByText('Camera')).toBeOnTheScreen();
    const { timesUserOpenedApp } = useAppStatsStore.getState();
    screen.unmount();
    renderRouter({ _layout: Root, index: () => null });
    expect(useAppStatsStore.getState().timesUserOpenedApp).toBe(timesUserOpenedApp + 1);
  });

  it.each([
    ['a link', 'link', { url: 'quorvex://lists/x' }],
    [
      'one that the attribution service knows',
      'attribution',
      { deepLinkStatus: 'FOUND', data: { deep_link_value: '/lists/x' } },
    ],
  ])('%s opens its screen', async (_, kind, body) => {
    happen(kind, body);
    await wait();
    expect(app.getPathname()).toBe('/lists/x');
  });

  it('no visit is recorded until that is switched on, and the services forget who withdraws their consent', async () => {
    const isVisitRecorded = () =>
      recorded.some(({ service, call }) => service === 'session replay' && call === 'start');
    expect(isVisitRecorded()).toBe(false);
    steer({ flags: { xcam: true } });
    await wait();
    expect(isVisitRecorded()).toBe(true);
    usePrivacyStore.getState().clear();
    await wait();
    expect(recorded).toContainEqual(expect.objectContaining({ call: 'setCustomerUserId', args: { id: '' } }));
  });
});
