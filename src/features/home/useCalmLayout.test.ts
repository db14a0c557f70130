import { act, renderHook } from '@testing-library/react-native';
import { makeMutable } from 'react-native-reanimated';

import type { ItemsImpressionEvent } from '@/design-system';

import type { HomeSection, HomeSectionType } from './layout/homeSections';
import { useCalmLayout } from './useCalmLayout';

const flag = makeMutable(true);
const layout = (...types: HomeSectionType[]) => types.map((type) => ({ type }) as HomeSection);
const view = (...places: number[]) =>
  ({ viewableItems: places.map((index) => ({ index })) }) as ItemsImpressionEvent<HomeSection>;

function show(sections: HomeSection[], isProvisional = false) {
  const first = { sections, isProvisional, request: 'none' };
  const { result, rerender } = renderHook((latest: typeof first) => useCalmLayout(latest, flag), {
    initialProps: first,
  });
  return {
    look: (...places: number[]) => act(() => result.current.look(view(...places))),
    change: (more: Partial<typeof first>) => rerender({ ...first, isProvisional: false, ...more }),
    types: () => result.current.sections.map(({ type }) => type),
  };
}

const BEFORE = layout('promo', 'hub', 'perk', 'leaderboard');

it.each<[string, number[], HomeSection[], boolean]>([
  ['above what is in view', [2], layout('promo', 'giveaway', 'hub', 'perk', 'leaderboard'), true],
  ['below it', [0], layout('promo', 'hub', 'giveaway', 'perk', 'leaderboard'), true],
  ['in its midst', [0, 1], layout('promo', 'giveaway', 'hub', 'perk', 'leaderboard'), false],
  ['where the next section peeps in', [0], layout('promo', 'giveaway', 'hub', 'perk', 'leaderboard'), false],
  ['in place of it', [1], layout('promo', 'giveaway', 'perk', 'leaderboard'), false],
  ['before anything was in view', [], layout('giveaway'), true],
])('a late section %s', (_, places, sections, isShown) => {
  const tab = show(BEFORE);
  tab.look(...places);
  tab.change({ sections });
  expect(tab.types()).toEqual((isShown ? sections : BEFORE).map(({ type }) => type));
});

it('shows what had to wait as soon as it moves nothing, or the member asks for it', () => {
  const late = layout('promo', 'giveaway', 'hub', 'perk', 'leaderboard');
  const [scrolled, asked] = [show(BEFORE), show(BEFORE)];
  for (const tab of [scrolled, asked]) {
    tab.look(0, 1);
    tab.change({ sections: late });
  }
  scrolled.look(2, 3);
  scrolled.change({ sections: late });
  asked.change({ sections: late, request: 'refresh' });
  expect([scrolled.types(), asked.types()]).toEqual([late, late].map((sections) => sections.map(({ type }) => type)));
});

it('never keeps a layout that only stood in', () => {
  const tab = show(layout('promo', 'quick-links'), true);
  tab.look(0, 1);
  tab.change({ sections: BEFORE });
  expect(tab.types()).toHaveLength(4);
});
