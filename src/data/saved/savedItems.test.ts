import { act, waitFor } from '@testing-library/react-native';
import { AxiosError } from 'axios';

import { queryClient } from '@/network';

import { renderData } from '@/testing/renderData';
import { requests, sent, serve, signIn } from '@/testing/services';
import { type SavedItem, savedItemsOptions, useGetSaved } from './savedItems';
import {
  useSaveOffer,
  useSavePartner,
  useSavePerk,
  useUnsaveOffer,
  useUnsavePartner,
  useUnsavePerk,
} from './savedMutations';

const LIST = 'GET saved/saved-items';

/** What the service holds, with the later ones first. */
let held: SavedItem[];

const item = (id: string, type: string, day: number) => ({ id, type, createdAt: `2025-01-0${day}T00:00:00.000Z` });
/**
 * The days 1, 3 and 2 make the hook list them as o1, p1, b1: the latest first, whatever the order
 * here.
 */
const started = [item('b1', 'BRAND', 1), item('o1', 'OFFER', 3), item('p1', 'PERK', 2)];

/** Accepts a change after a while, as the service does. */
const hold = (id: string, type: string) => async () => {
  // Longer than drop(), which answers at once. A removal sent alongside a save would overtake it.
  await pause(20);
  // An entry with the same identifier is replaced, so saving twice leaves one. Day 9 is later than
  // all the days in started, which puts it on top.
  held = [...held.filter((other) => other.id !== id), item(id, type, 9)];
  return {};
};
const drop = (id: string) => () => {
  held = held.filter((other) => other.id !== id);
  return {};
};
const pause = (delayMs: number) => new Promise((resolve) => setTimeout(resolve, delayMs));
/**
 * The delay makes a change that was started first settle after one that is answered at once.
 */
const slowly = (status: number) => async () => {
  await pause(10);
  return status;
};

const perk = { id: 'p2', channel: 'online', isBoosted: true, partnerId: 'b2', subdomain: 'larkfield' };

function renderSaved() {
  const { result } = renderData(() => ({
    list: useGetSaved().data?.data.map(({ id }) => id),
    savePerk: useSavePerk(),
    savePartner: useSavePartner(),
    unsavePerk: useUnsavePerk(),
    saveOffer: useSaveOffer(),
    unsaveOffer: useUnsaveOffer(),
    unsavePartner: useUnsavePartner(),
  }));
  return result;
}

type Saved = ReturnType<typeof renderSaved>['current'];

/** Starts all changes at once; gives the errors in their order. */
const press = async (saved: { current: Saved }, ...changes: ((saved: Saved) => Promise<unknown>)[]) => {
  let errors: unknown[] = [];
  await act(async () => {
    // All changes are called before one is awaited, so they overlap. Errors become plain values
    // here; otherwise the first refusal would end the wait while others are still on their way.
    const outcomes = changes.map((change) =>
      change(saved.current).then(
        () => null,
        (error: Error) => error.message,
      ),
    );
    errors = await Promise.all(outcomes);
  });
  return errors;
};

const savesPerk = ({ savePerk }: Saved) => savePerk.mutateAsync(perk);
const savesBrand = ({ savePartner }: Saved) => savePartner.mutateAsync({ partnerId: 'b2', isAutoSaved: true });
const savesOffer = ({ saveOffer }: Saved) => saveOffer.mutateAsync({ offerId: 'o2' });
const unsavesOffer = ({ unsaveOffer }: Saved) => unsaveOffer.mutateAsync({ offerId: 'o1' });
const unsavesBrand = ({ unsavePartner }: Saved) => unsavePartner.mutateAsync({ partnerId: 'b1' });

beforeEach(() => {
  // A copy, since started is also what later results are compared with.
  held = [...started];
  signIn('ada');
});

// The columns are the changes, the answers that differ from an acceptance, the list at the end and
// the errors, where null means accepted. When p2 is refused after b2 was accepted, only p2 goes:
// b2, o1, p1, b1. A 204 counts as a failure for a perk. A refused removal puts o1 back in its old
// place, while b1 stays removed.
it.each([
  ['all accepted', [savesPerk, savesBrand], {}, ['b2', 'p2', 'o1', 'p1', 'b1'], [null, null]],
  [
    'all refused',
    [savesPerk, savesBrand],
    { 'POST saved/perks': slowly(409), 'POST saved/brands': 409 },
    ['o1', 'p1', 'b1'],
    ['Request failed with status code 409', 'Request failed with status code 409'],
  ],
  [
    'the first one refused',
    [savesPerk, savesBrand],
    { 'POST saved/perks': slowly(204) },
    ['b2', 'o1', 'p1', 'b1'],
    ['Failed to save offer', null],
  ],
  [
    'a removal refused after another',
    [unsavesOffer, unsavesBrand],
    { 'DELETE saved/offers/o1': slowly(409) },
    ['o1', 'p1'],
    ['Request failed with status code 409', null],
  ],
])('two changes at once, %s', async (_, changes, refusals, ids, errors) => {
  serve({
    // held doesn't change in this test, so b2 and p2 can only come from the cache.
    [LIST]: () => held,
    'POST saved/perks': {},
    'POST saved/brands': {},
    'DELETE saved/offers/o1': {},
    'DELETE saved/brands/b1': {},
    ...refusals,
  });
  const saved = renderSaved();
  await waitFor(() => expect(saved.current.list).toEqual(['o1', 'p1', 'b1']));
  expect(await press(saved, ...changes)).toEqual(errors);
  await waitFor(() => expect(saved.current.list).toEqual(ids));
  // The one request is the first load. Another would bring the list without the accepted changes.
  expect(requests.filter((name) => name === LIST)).toHaveLength(1);
});

it('a change shows before the service has answered, on top also where the phone’s clock is slow', async () => {
  // The service's dates lie far ahead of the phone's. Sorted by its own date, the new perk would
  // come last, yet it's expected first.
  held = started.map((saved) => ({ ...saved, createdAt: saved.createdAt.replace('2025', '2095') }));
  let answer = (_: object) => {};
  serve({
    [LIST]: () => held,
    'POST saved/perks': () => new Promise<object>((resolve) => (answer = resolve)),
    'DELETE saved/perks': {},
  });
  const saved = renderSaved();
  await waitFor(() => expect(saved.current.list).toHaveLength(3));
  act(() => saved.current.savePerk.mutate(perk));
  await waitFor(() => expect(saved.current.list).toEqual(['p2', 'o1', 'p1', 'b1']));
  expect(saved.current.savePerk.isPending).toBe(true);
  expect(JSON.parse(sent.at(-1)?.data)).toEqual({ ...perk, region: 'GB' });
  answer({});
  await waitFor(() => expect(saved.current.savePerk.isSuccess).toBe(true));

  await press(saved, ({ unsavePerk }) => unsavePerk.mutateAsync(perk));
  await waitFor(() => expect(saved.current.list).toEqual(['o1', 'p1', 'b1']));
  expect(sent.at(-1)?.method).toBe('delete');
  // The path for removing a perk has no identifier in it, so the body must carry the same fields
  // as the save.
  expect(JSON.parse(sent.at(-1)?.data)).toEqual({ ...perk, region: 'GB' });
});

it('a heart pressed before the list has loaded doesn’t hide what is in it', async () => {
  let load = () => {};
  const isLoaded = new Promise<void>((resolve) => (load = resolve));
  // held is read after the wait, so the list already has o2 next to the three others. If the press
  // had left a cached list of o2 alone, those three would be missing.
  serve({ [LIST]: async () => (await isLoaded, held), 'POST saved/offers': hold('o2', 'OFFER') });
  const saved = renderSaved();
  await press(saved, savesOffer);
  load();
  await waitFor(() => expect(saved.current.list).toEqual(['o2', 'o1', 'p1', 'b1']));
});

it('a list that was fetched while a change was on its way is fetched once more', async () => {
  serve({ [LIST]: () => held, 'POST saved/offers': hold('o2', 'OFFER') });
  const saved = renderSaved();
  await waitFor(() => expect(saved.current.list).toHaveLength(3));
  // The refetch reads held during the 20 ms in which the save isn't in it yet, so its list lacks
  // o2.
  await press(saved, savesOffer, () => queryClient.refetchQueries(savedItemsOptions('auth0|ada')));
  await waitFor(() => expect(saved.current.list).toEqual(['o2', 'o1', 'p1', 'b1']));
  // The first load, the refetch during the save, and one more after it, which brings o2.
  expect(requests.filter((name) => name === LIST)).toHaveLength(3);
});

it('a heart isn’t turned back by a list that was asked for before it was pressed', async () => {
  let come = () => {};
  const before = new Promise<object>((resolve) => (come = () => resolve(started)));
  // The first load is answered at once. The second request, made before the press, gets the old
  // list only when come() is called, and later ones get what is held by then.
  const answers = [started, before];
  serve({ [LIST]: () => answers.shift() ?? held, 'POST saved/offers': hold('o2', 'OFFER') });
  const saved = renderSaved();
  await waitFor(() => expect(saved.current.list).toHaveLength(3));
  const { queryKey } = savedItemsOptions('auth0|ada');
  // Not awaited, as it can't finish before come() is called.
  void queryClient.refetchQueries({ queryKey });
  await waitFor(() => expect(requests).toHaveLength(2));
  const hearts: boolean[] = [];
  // Notes at each cache event whether o2 is in the list, which also catches a heart that goes out
  // for a moment and comes back.
  const unsubscribe = queryClient
    .getQueryCache()
    .subscribe(() => hearts.push(Boolean(queryClient.getQueryData(queryKey)?.some(({ id }) => id === 'o2'))));
  await press(saved, savesOffer, async () => come());
  unsubscribe();
  // No false may follow the first true. It fails too if o2 never showed, as indexOf then gives -1
  // and nothing is below that.
  expect(hearts.lastIndexOf(false)).toBeLessThan(hearts.indexOf(true));
});

it('a double press lists an offer once, and sends both', async () => {
  serve({ [LIST]: () => held, 'POST saved/offers': hold('o2', 'OFFER') });
  const saved = renderSaved();
  await waitFor(() => expect(saved.current.list).toHaveLength(3));
  const lengths: number[] = [];
  const { queryKey } = savedItemsOptions('auth0|ada');
  const unsubscribe = queryClient
    .getQueryCache()
    .subscribe(() => lengths.push(queryClient.getQueryData(queryKey)?.length ?? 0));
  await press(saved, savesOffer, savesOffer);
  unsubscribe();
  // Three entries and one new one make 4. A second o2 would have shown as 5, even if only until
  // the next fetch.
  expect(Math.max(...lengths)).toBe(4);
  expect(requests.filter((name) => name === 'POST saved/offers')).toHaveLength(2);
});

it.each([
  ['o2', savesOffer, ({ unsaveOffer }: Saved) => unsaveOffer.mutateAsync({ offerId: 'o2' })],
  ['p2', savesPerk, ({ unsavePerk }: Saved) => unsavePerk.mutateAsync(perk)],
  ['b2', savesBrand, ({ unsavePartner }: Saved) => unsavePartner.mutateAsync({ partnerId: 'b2' })],
])(
  'a heart set and taken back at once stays so, though the first request is the slower one: %s',
  async (_, set, unset) => {
    serve({
      [LIST]: () => held,
      'POST saved/offers': hold('o2', 'OFFER'),
      'POST saved/perks': hold('p2', 'PERK'),
      'POST saved/brands': hold('b2', 'BRAND'),
      'DELETE saved/offers/o2': drop('o2'),
      'DELETE saved/perks': drop('p2'),
      'DELETE saved/brands/b2': drop('b2'),
    });
    const saved = renderSaved();
    await waitFor(() => expect(saved.current.list).toHaveLength(3));
    // The save takes 20 ms and the removal none. Sent together, the removal would find nothing to
    // drop and the save would then add the entry for good, so the removal has to wait for the
    // save's answer.
    expect(await press(saved, set, unset)).toEqual([null, null]);
    await waitFor(() => expect(queryClient.isFetching()).toBe(0));
    // Compares the service's side as well, since a list that looks right could still differ from
    // what is stored.
    expect([saved.current.list, held]).toEqual([['o1', 'p1', 'b1'], started]);
  },
);

it.each([
  ['the first', 409, 200, ['o1', 'p1', 'b1']],
  ['the second', 200, 409, ['p1', 'b1']],
])('a heart taken back and set again, %s refused: as before, then as the service has it', async (_, ...answers) => {
  const [unsaving, saving, ids] = answers;
  let load = (_: object) => {};
  // The second list stays open until load() is called. This separates what the cache shows after
  // the refusal from what the service says later.
  const lists = [started, new Promise<object>((resolve) => (load = resolve))];
  serve({ [LIST]: () => lists.shift()!, 'DELETE saved/offers/o1': slowly(unsaving), 'POST saved/offers': saving });
  const saved = renderSaved();
  await waitFor(() => expect(saved.current.list).toHaveLength(3));
  await press(saved, unsavesOffer, ({ saveOffer }) => saveOffer.mutateAsync({ offerId: 'o1' }));
  // An empty array means that the second list has been asked for, but not yet answered.
  await waitFor(() => expect(lists).toEqual([]));
  // Either way o1 shows again for now. If the removal was accepted and the new save refused, the
  // service no longer has it, and the list that comes next leaves p1 and b1.
  expect(saved.current.list).toEqual(['o1', 'p1', 'b1']);
  load(started.filter(({ id }) => ids.includes(id)));
  await waitFor(() => expect(saved.current.list).toEqual(ids));
});

it.each(['no answer', 504])('a save that arrived before its answer got lost isn’t taken back: %s', async (answer) => {
  const save = hold('o2', 'OFFER');
  const loseAnswer = async () => {
    // The service takes the save first, and only then does the answer fail. The error alone can't
    // tell whether the save arrived.
    await save();
    if (typeof answer === 'number') return answer;
    throw new AxiosError('timeout of 30000ms exceeded', AxiosError.ECONNABORTED);
  };
  serve({ [LIST]: () => held, 'POST saved/offers': loseAnswer });
  const saved = renderSaved();
  await waitFor(() => expect(saved.current.list).toHaveLength(3));
  await press(saved, savesOffer);
  // The second request is how the app finds out: the list is fetched anew, and o2 is in it.
  await waitFor(() => expect(requests.filter((name) => name === LIST)).toHaveLength(2));
  await waitFor(() => expect(saved.current.list).toEqual(['o2', 'o1', 'p1', 'b1']));
});

it('nobody’s heart sends nothing', async () => {
  serve({});
  signIn(null);
  const saved = renderSaved();
  expect(await press(saved, savesOffer)).toEqual([expect.stringContaining('No access token')]);
  // Without a member the list isn't fetched either, so it's undefined and not empty.
  expect([saved.current.list, requests]).toEqual([undefined, []]);
});
