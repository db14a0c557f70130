import { act, waitFor } from '@testing-library/react-native';

import {
  useMemberScopedGraduatedModalStore,
  useMemberScopedModalStore,
  useMemberScopedOnboardingFlowStore,
} from '@/member';
import { promisesRun } from '@/testing/promisesRun';
import { renderData } from '@/testing/renderData';
import { requests, serve, signIn } from '@/testing/services';

import { useGetEnrichedPlacementsWithEnrichedFeedPosts } from './adverts/enrichedPlacements';
import { useGetPayloadCMS } from './documents/documents';
import { useMemberScopedGiveawayEntryStore } from './giveaways/giveawayEntryStore';
import { HOME_DOCUMENT, promoCacheKey } from './prefetched';
import { useSavedBrandsStore, useSavedOffersStore } from './saved/savedStores';
import { useInitaliseData } from './useInitaliseData';

const kept = () => ({
  entries: useMemberScopedGiveawayEntryStore.getState().entries,
  brands: useSavedBrandsStore.getState().brands,
  offers: useSavedOffersStore.getState().offers,
  hasSeenJourney: useMemberScopedOnboardingFlowStore.getState().hasSeenOnboardingFlow,
  wantsNoAlerts: useMemberScopedGraduatedModalStore.getState().expiryAlertsDisabled,
  prompt: useMemberScopedModalStore.getState().modal,
});

it('a member finds what the phone keeps for them, and nothing of whoever used it before', async () => {
  serve({});
  signIn('ada');
  renderData(() => useInitaliseData({ withPrefetching: false }));
  const nothing = kept();
  useMemberScopedGiveawayEntryStore.getState().addGiveawayEntry('g1');
  useSavedBrandsStore.getState().addBrand({ id: 'b1' });
  useSavedOffersStore.getState().addOffer({ id: 'o1' });
  useMemberScopedOnboardingFlowStore.getState().setHasSeenOnboardingFlow(true);
  useMemberScopedGraduatedModalStore.getState().setExpiryAlertsDisabled(true);
  useMemberScopedModalStore.getState().openModal('verify');
  const things = kept();

  await act(async () => signIn('ben'));
  expect(kept()).toEqual(nothing);
  await act(async () => signIn('ada'));
  expect(kept()).toEqual(things);
});

it('a start has what the first tab shows on its way, unless it’s told to wait', async () => {
  const [DOCUMENT, POSTS] = ['GET cms/api/app-homescreens', 'GET content/posts/home-feed'] as const;
  serve({ [DOCUMENT]: { docs: [] }, [POSTS]: { posts: [] } });
  signIn('ada');
  let withPrefetching = false;
  const { rerender } = renderData(() => useInitaliseData({ withPrefetching }));
  await act(promisesRun);
  expect(requests).toEqual([]);
  withPrefetching = true;
  rerender({});
  await act(promisesRun);
  expect(requests).toEqual(
    expect.arrayContaining([
      'GET market/GB/partners',
      'GET market/GB/categories/v2',
      'GET saved/saved-items',
      DOCUMENT,
      POSTS,
    ]),
  );

  const highlights = { placement: 'highlights', count: 10, uniqueCacheKey: promoCacheKey('home', 0) };
  const tab = renderData(() => [
    useGetEnrichedPlacementsWithEnrichedFeedPosts(highlights)[0].isPending,
    useGetPayloadCMS(HOME_DOCUMENT).isPending,
  ]);
  await waitFor(() => expect(tab.result.current).toEqual([false, false]));
  expect(requests.filter((name) => name === DOCUMENT || name === POSTS)).toHaveLength(2);
});
