import { type PlacementState, combineEnrichedPlacementsAndEnrichedFeedPosts } from './slots';

/** "a" has loaded, "-" has no content, "…" is loading, "!" has failed; with "…" behind it, it is being refreshed. */
function state(sign: string): PlacementState {
  const id = sign.replace('…', '');
  const isLoading = sign === '…';
  const isError = id === '!';
  return {
    data: isLoading || isError ? undefined : id === '-' ? null : { id, content: { text: '' } },
    stage: isLoading ? 'loading' : isError ? 'unreachable' : 'there',
    isLoading,
    isRefetching: sign.endsWith('…') && !isLoading,
    isError,
  };
}

const states = (signs: string) => signs.split(' ').filter(Boolean).map(state);
const shown = (slot: PlacementState | null) => (slot?.stage === 'loading' ? '…' : (slot?.data?.id ?? ' '));

it.each([
  ['adverts first, then posts', 'a b', 'p q r s t', 'abpqrs'],
  ['an advert without content leaves its slot to a post', 'a - c', 'p q r s', 'apcqrs'],
  ['so does one that is being asked for once more', 'a -… c', 'p q r s', 'apcqrs'],
  ['and one that can’t be had', 'a ! c', 'p q r s', 'apcqrs'],
  ['an advert that loads keeps its slot', 'a … c', 'p q r', 'a…cpqr'],
  ['a post that is shown as an advert is passed over', 'a b', 'b a p q r s', 'abpqrs'],
  ['posts without content are passed over', '', '- p ! q r s t u', 'pqrstu'],
  ['a first post that loads stands in every slot', '', '… q r s t u', '……………………'.slice(0, 6)],
  ['a first post that is refreshed has its own', '', 'p… q… r s t u', 'pqrstu'],
  ['slots stay empty when the posts run out', 'a', 'p q', 'apq   '],
])('%s', (_, adverts, posts, slots) => {
  const { data } = combineEnrichedPlacementsAndEnrichedFeedPosts(6, states(adverts), states(posts));
  expect(data.map(shown).join('')).toBe(slots);
});

it.each([
  ['a b', { isPending: false, isLoading: false, isRefetching: false }],
  ['a …', { isPending: true, isLoading: true, isRefetching: false }],
  ['a b…', { isPending: false, isLoading: false, isRefetching: true }],
])('the state of slots with %s', (adverts, flags) =>
  expect(combineEnrichedPlacementsAndEnrichedFeedPosts(3, states(adverts), [])).toMatchObject(flags),
);
