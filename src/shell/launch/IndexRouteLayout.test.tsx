import { Stack, router } from 'expo-router';
import { act, renderRouter, screen } from 'expo-router/testing-library';

import { useMemberScopedGraduatedModalStore, useMemberScopedModalStore, useOnboardingStore } from '@/member';
import { steer } from '@/platform/stand-in';
import { AppFrame } from '@/testing/renderScreen';
import { serve, signIn } from '@/testing/services';

import { IndexRouteLayout } from './IndexRouteLayout';

const Screen = () => null;

const run = (step: () => void) =>
  act(async () => {
    step();
    await jest.advanceTimersByTimeAsync(50);
  });

function start(initialUrl: string, answers = {}) {
  serve(answers);
  return renderRouter(
    {
      _layout: () => (
        <AppFrame>
          <Stack />
        </AppFrame>
      ),
      '(main)/_layout': IndexRouteLayout,
      '(main)/(tabs)/_layout': () => <Stack />,
      '(main)/(tabs)/index': Screen,
      '(main)/webview/_layout': () => <Stack />,
      '(main)/webview/[route]': Screen,
      '(main)/partners/[id]/view': Screen,
      '(onboarding)/_layout': () => <Stack />,
      '(onboarding)/forced-update': Screen,
      '(onboarding)/graduate-flow': Screen,
      '(onboarding)/support': Screen,
    },
    { initialUrl },
  );
}

beforeEach(() => {
  jest.spyOn(console, 'warn').mockImplementation(); // of the many screens that aren't here
  useOnboardingStore.getState().setLandingScreenActioned();
});

it('lets nobody past a stop, whatever they open', async () => {
  steer({ flags: { ForceUpdateMinimumAppVersion: '99.0.0' } });
  const app = start('/');
  for (const path of ['/', '/webview/x', '/partners/1/view']) {
    await run(() => router.push(path));
    expect(app.getPathname()).toBe('/forced-update');
  }
  steer({ flags: { ForceUpdateMinimumAppVersion: '' } });
});

it('shows a prompt over the main screens in sight, and nowhere else', async () => {
  start('/');
  await run(() => router.push('/support'));
  await run(() => router.push('/webview/x'));
  await run(() => useMemberScopedModalStore.getState().openModal('sign-in'));
  expect(screen.getAllByTestId('sign-in-modal', { includeHiddenElements: true })).toHaveLength(1);
  expect(screen.getByTestId('sign-in-modal')).toBeOnTheScreen();
});

it('asks about the end of student status once, and again as soon as the member wants something new', async () => {
  steer({ flags: { graduates: true } });
  signIn('eve');
  await useMemberScopedGraduatedModalStore.persist.rehydrate();
  const eve = { id: 'id-eve', state: 'Expired', isGraduate: false, expires: '2026-01-01T00:00:00Z' };
  const app = start('/', { 'GET account/account/member': eve });
  await run(() => {});
  expect(app.getPathname()).toBe('/graduate-flow');

  await run(() => router.back());
  await run(() => router.push('/webview/x'));
  await run(() => router.back());
  expect(app.getPathname()).toBe('/');

  await run(() => useMemberScopedGraduatedModalStore.getState().setShowWillBecomeGradModal(true));
  expect(app.getPathname()).toBe('/graduate-flow');
});
