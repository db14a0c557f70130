import { screen } from '@testing-library/react-native';
import { ScrollView } from 'react-native';

import { LeaderboardRail } from '@/cards';
import { MARKETPLACE_CONTENT_API_BASE_URL } from '@/config';
import { renderScreen, settle } from '@/testing/renderScreen';
import { aBenefit, aPartner, uuid } from '@/testing/services';

import { GiveawaySection } from './giveaways';
import { HubSection } from './hub/HubSection';
import { LeaderboardSection } from './leaderboard/LeaderboardSection';
import { PerkSection } from './perk-list/PerkSection';
import { PlacementSection } from './placements/PlacementSection';

// The sections stand on no screen here that a member could leave.
jest.mock('expo-router', () => ({ ...jest.requireActual('expo-router'), useFocusEffect: () => {} }));

const numbers = [1, 2, 3, 4];

/** Section 0 holds benefits 1 and 2, section 1 the others. */
const feedOf = (section: number) => ({
  entityType: 'BENEFIT',
  items: numbers
    .slice(2 * section, 2 * section + 2)
    .map((number) => `${MARKETPLACE_CONTENT_API_BASE_URL}/GB/benefits/${uuid('e', number)}`),
  pagination: { pageNumber: 1, totalPages: 1, totalRecords: 2 },
});
const answers = {
  'GET market/GB/partners': [aPartner(1)],
  'GET feeds/GB/feeds/list-0': feedOf(0),
  'GET feeds/GB/feeds/list-1': feedOf(1),
  ...Object.fromEntries(numbers.map((number) => [`GET market/GB/benefits/${uuid('e', number)}`, aBenefit(number)])),
  'GET content/users/placements/0': { placements: [{ postId: 'ad-0', adId: 'a' }] },
  'GET content/users/placements/1': { placements: [{ postId: 'ad-1', adId: 'a' }] },
  'GET www/resources/api/GB/placements/ad-0/content': { id: 'ad-0', text: 'Near' },
  'GET www/resources/api/GB/placements/ad-1/content': { id: 'ad-1', text: 'Far' },
};

const itemsOf = (section: number) => [{ data: { benefit: aBenefit(1 + section) as never } }];
const onOpen = jest.fn();

it.each<[string, (section: number) => React.ReactElement]>([
  ['a list', (section) => <PerkSection listName={`${section}`} onOpen={onOpen} />],
  [
    'a hub',
    (section) => (
      <HubSection feedName={`list-${section}`} data={{ filter: 'a' }} personalised={false} onOpen={onOpen} />
    ),
  ],
  [
    'adverts',
    (section) => (
      <PlacementSection
        {...{ title: '', keywords: '', count: 1, placement: `${section}`, uniqueCacheKey: '' }}
        onOpen={onOpen}
      />
    ),
  ],
  ['giveaways', (section) => <GiveawaySection giveaways={itemsOf(section).map(({ data }) => data)} onOpen={onOpen} />],
  ['a leaderboard', (section) => <LeaderboardRail data={itemsOf(section)} />],
])('%s begins at its start when it takes over the row of another section', async (_, show) => {
  const { rerender } = await renderScreen(show(0), { answers });
  const scrollTo = jest.spyOn(ScrollView.prototype, 'scrollTo').mockClear();
  rerender(show(1));
  await settle();
  expect(scrollTo).toHaveBeenCalledWith(expect.objectContaining({ x: 0 }));
});

it('a leaderboard takes its place before it’s known who is on it, so that nothing below jumps', async () => {
  await renderScreen(
    <LeaderboardSection
      title="Top ten"
      source={{ recommendationId: 'top-ten', bloomreachAnonUserId: uuid('c', 1) }}
      section={{ variant: 'leaderboard', size: 10 }}
      list={{}}
      onOpen={onOpen}
    />,
    { answers: { 'GET recs/recommendations': () => new Promise(() => {}) }, held: 1 },
  );
  expect(screen.getByText('Top ten')).toBeTruthy();
});
