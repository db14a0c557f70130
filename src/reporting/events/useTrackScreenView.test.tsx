import { Slot, router } from 'expo-router';
import { act, renderRouter } from 'expo-router/testing-library';
import { create } from 'zustand';

import { segment } from '../pipeline/segment';
import { useTrackScreenView } from './useTrackScreenView';

const trackScreen = jest.spyOn(segment, 'trackScreen').mockResolvedValue();

const Screen = () => null;
function Tracked({ isInSight }: { isInSight?: boolean }) {
  useTrackScreenView({ isInSight });
  return null;
}

it('reports each change of screen with what the screen is about', async () => {
  renderRouter(
    {
      _layout: () => (
        <>
          <Slot />
          <Tracked />
        </>
      ),
      index: Screen,
      'partners/[id]/view': Screen,
      'lists/[id]': Screen,
      'giveaways/[id]': Screen,
      'graduate-flow/offer': Screen,
      'onboarding-journey': Screen,
      'self-hosted/[collection]/[slug]': Screen,
      '+not-found': Screen,
    },
    { initialUrl: '/' },
  );
  const open = (path: string) =>
    act(async () => {
      router.push(path);
      jest.advanceTimersByTime(50);
    });
  for (const path of [
    '/partners/_unknown_/view?subdomain=lark',
    '/partners/p1/view',
    '/giveaways/g1',
    '/graduate-flow/offer',
    '/+not-found?initial=true',
    '/onboarding-journey',
    '/onboarding-journey?title=Brands',
    '/self-hosted/travel/rail',
    '/lists/summer',
  ]) {
    await open(path);
  }
  await act(async () => router.setParams({ id: 'summer' }));

  expect(trackScreen.mock.calls.map(([name]) => name)).toEqual([
    '/',
    '/partners/p1/view',
    'Onboarding - Intro',
    'Onboarding - Brands',
    '/self-hosted/travel/rail',
    '/lists/summer',
  ]);
  expect(trackScreen.mock.calls.at(-2)?.[1]).toMatchObject({
    selfHostedScreenCollection: 'travel',
    selfHostedScreenSlug: 'rail',
    listId: '',
  });
  expect(trackScreen.mock.calls.at(-1)?.[1]).toMatchObject({ listId: 'summer' });
});

it('reports no visit of home for a start that only passes it', async () => {
  const useSight = create(() => ({ isInSight: false }));
  const Start = () => (
    <>
      <Slot />
      <Tracked {...useSight()} />
    </>
  );
  trackScreen.mockClear();
  renderRouter({ _layout: Start, index: Screen, landing: Screen });
  await act(async () => {
    router.replace('/landing');
    jest.advanceTimersByTime(50);
  });
  await act(async () => useSight.setState({ isInSight: true }));
  expect(trackScreen.mock.calls.map(([name]) => name)).toEqual(['/landing']);
});
