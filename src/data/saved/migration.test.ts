/*
 * Fills the on-device stores as an earlier release would have, runs the migration hook, and
 * compares what was posted with what stays on the device. An entry leaves its store once the
 * member's list holds it or the service has taken it, and stays when the move fails. The later
 * tests cover a member who comes back, a cached list that is out of date, and a change of member
 * in the middle of a run.
 */
import { act, waitFor } from '@testing-library/react-native';

import { queryClient } from '@/network';
import { recorded } from '@/platform/stand-in';

import { renderData } from '@/testing/renderData';
import { aBenefit, requests, sent, serve, signIn, uuid } from '@/testing/services';
import { loadMemberStores } from '../loadMemberStores';
import { savedItemsOptions } from './savedItems';
import { useSavedBrandsStore, useSavedOffersStore } from './savedStores';
import { useMemberSavedMigration } from './useMemberSavedMigration';

const brandIds = () => useSavedBrandsStore.getState().brands.map(({ id }) => id);
const offerIds = () => useSavedOffersStore.getState().offers.map(({ id }) => id);

/** What earlier releases left on the device. */
async function leave(name: string, brands: string[], offers: string[] = []) {
  signIn(name);
  // Awaited before the lists are set, as a rehydration that finished later could overwrite them.
  // The sign-in comes first because the lists are kept per member.
  await Promise.all([useSavedBrandsStore.persist.rehydrate(), useSavedOffersStore.persist.rehydrate()]);
  useSavedBrandsStore.setState({ brands: brands.map((id) => ({ id })) });
  useSavedOffersStore.setState({ offers: offers.map((id) => ({ id })) });
}

const bodies = () => sent.filter(({ method }) => method === 'post').map(({ data }) => JSON.parse(data));
const isDone = (result: { current: { hasMigrated: boolean } }) =>
  waitFor(() => expect(result.current.hasMigrated).toBe(true));

it('moves what the member’s list lacks, and keeps what can’t be moved', async () => {
  // The last one has no benefit served for it, so it can't be told what it is, and it stays in the
  // store.
  const [perk, offer, giveaway, gone] = [1, 2, 3, 4].map((number) => uuid('e', number)) as [
    string,
    string,
    string,
    string,
  ];
  await leave('ada', ['b1', 'refused', 'b2'], [gone, perk, offer, giveaway]);
  serve({
    'GET saved/saved-items': [],
    'POST saved/brands': ({ data }) => (data.includes('refused') ? 500 : {}),
    'POST saved/perks': {},
    'POST saved/offers': {},
    [`GET market/GB/benefits/${perk}`]: aBenefit(1, { content: { subdomain: 'larkfield', isBoosted: true } }),
    [`GET market/GB/benefits/${offer}`]: aBenefit(2, { type: 'offer' }),
    [`GET market/GB/benefits/${giveaway}`]: aBenefit(3, { type: 'competition' }),
  });
  const { result } = renderData(() => useMemberSavedMigration({ isAuthReady: true }));
  await isDone(result);
  expect([brandIds(), offerIds()]).toEqual([['refused'], [gone]]);
  // Brands go first, then offers, in the order of the stores. The post for b2 shows that a refusal
  // doesn't stop the run. The benefit decides the route: the one with a subdomain goes out as a
  // perk, the plain offer by its identifier, and the competition isn't posted but leaves the store
  // all the same.
  expect(bodies()).toEqual([
    { brandId: 'b1', isAutoSaved: false },
    { brandId: 'refused', isAutoSaved: false },
    { brandId: 'b2', isAutoSaved: false },
    { id: perk, channel: 'online', isBoosted: true, partnerId: uuid('a', 1), region: 'GB', subdomain: 'larkfield' },
    { offerId: offer },
  ]);
  // Just the refused brand is logged as a failure, not the offer that couldn't be looked up.
  const errors = recorded.map(({ args }) => JSON.stringify(args)).filter((args) => args.includes('Failed to migrate'));
  expect(errors).toEqual([expect.stringContaining('Failed to migrate brand refused:')]);
  await waitFor(() => expect(requests.at(-1)).toBe('GET saved/saved-items'));
});

it('sends nothing that the list already holds', async () => {
  await leave('ada', []);
  serve({ 'GET saved/saved-items': [{ id: 'b1', type: 'BRAND', createdAt: '' }] });
  const { result, rerender } = renderData(() => useMemberSavedMigration({ isAuthReady: true }));
  await isDone(result);
  await waitFor(() => expect(requests).toHaveLength(1));
  rerender({});
  await act(() => leave('ben', []));
  // Ada returns with b1 on the device while her list already holds it. It has to leave the store
  // without a post, though her first run is long done.
  await act(() => leave('ada', ['b1']));
  await waitFor(() => expect(brandIds()).toEqual([]));
  expect(bodies()).toEqual([]);
});

it('a start takes back a change that the last run never finished', async () => {
  await leave('ada', []);
  serve({ 'GET saved/saved-items': [] });
  const { queryKey } = savedItemsOptions('auth0|ada');
  // Data set by hand counts as just updated. The start must therefore ask the service even though
  // the cached list looks fresh.
  queryClient.setQueryData(queryKey, [{ id: 'o1', type: 'OFFER', createdAt: '' }]);
  renderData(() => useMemberSavedMigration({ isAuthReady: true }));
  await waitFor(() => expect(queryClient.getQueryData(queryKey)).toEqual([]));
});

it('a change of member stops the run, touches nobody’s things, and the next member’s run follows', async () => {
  await leave('ben', ['b1', 'b3']);
  await leave('ada', ['b1', 'b2']);
  let answer = (_: object) => {};
  const first = new Promise<object>((resolve) => (answer = resolve));
  // Only the first post is held back; those after it are answered at once.
  const answers = [first];
  serve({ 'GET saved/saved-items': [], 'POST saved/brands': () => answers.shift() ?? {} });
  loadMemberStores();
  const { unmount } = renderData(() => useMemberSavedMigration({ isAuthReady: true }));
  await waitFor(() => expect(bodies()).toHaveLength(1));

  // The member changes while the post for Ada's b1 is open, so its answer arrives when Ben is
  // signed in.
  act(() => signIn('ben'));
  answer({});
  await waitFor(() => expect(brandIds()).toEqual([]));
  const senders = sent.filter(({ method }) => method === 'post').map(({ data }) => JSON.parse(data).brandId);
  // The first b1 is Ada's, the other two are Ben's. Her b2 is missing because her run stopped.
  expect(senders).toEqual(['b1', 'b1', 'b3']);

  // Without this, signing Ada in would start her run again and empty the list that is checked
  // next. It still has b1, as the answer came after she had left.
  unmount();
  signIn('ada');
  expect(brandIds()).toEqual(['b1', 'b2']);
});
