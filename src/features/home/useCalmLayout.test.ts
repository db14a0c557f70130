import { act, renderHook } from '@testing-library/react-native';

import type { ItemsImpressionEvent } from '@/design-system';

import type { HomeSection, HomeSectionType } from './layout/homeSections';
import { useCalmLayout } from './useCalmLayout';
import { countingTouches } from './useHomeTouches';

const layout = (...types: HomeSectionType[]) => types.map((type) => ({ type }) as HomeSection);
const view = (...places: number[]) =>
  ({ viewableItems: places.map((index) => ({ index })) }) as ItemsImpressionEvent<HomeSection>;

type Layout = Parameters<typeof useCalmLayout>[0];

function show(sections: HomeSection[], origin: Layout['origin'] = 'editors') {
  const first: Layout = { sections, origin, request: 'none' };
  const { result, rerender } = renderHook(useCalmLayout, { initialProps: first });
  return {
    look: (...places: number[]) => act(() => result.current.look(view(...places))),
    change: (more: Partial<Layout>) => rerender({ ...first, origin: 'editors', ...more }),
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

it.each([
  ['nothing known', 'touched', 'nothing', 4],
  ['the categories', 'untouched', 'categories', 4],
  ['the categories', 'touched', 'categories', 2],
] as const)('the editors’ layout takes the place of %s, %s, at once or when asked for', (_, state, origin, shown) => {
  const tab = show(layout('promo', 'quick-links'), origin);
  tab.look(0, 1);
  if (state === 'touched') countingTouches.onClickCapture();
  tab.change({ sections: BEFORE });
  expect(tab.types()).toHaveLength(shown);
  tab.change({ sections: BEFORE, request: 'tab' });
  expect(tab.types()).toHaveLength(4);
});
