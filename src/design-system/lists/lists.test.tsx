import { useRecyclerViewContext } from '@shopify/flash-list/dist/recyclerview/RecyclerViewContextProvider';
import { act, fireEvent, render, renderHook, screen } from '@testing-library/react-native';
import { LocaleDirContext } from 'expo-router/react-navigation';
import { AccessibilityInfo, ScrollView, Text, View } from 'react-native';
import type { SharedValue } from 'react-native-reanimated';

import { ThemeProvider } from '../theme';
import { InnerList } from './InnerList';
import { createRowFlag, turnRowFlag } from './rowFlags';
import { usePlaces } from './usePlaces';
import { HorizontalCarousel, type HorizontalCarouselProps, type ItemsImpressionEvent, List, TimedCarousel } from '.';

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

const wait = (ms: number) => act(() => jest.advanceTimersByTime(ms));

type Card = { id: string };
const cards = (...ids: string[]): Card[] => ids.map((id) => ({ id }));

/** Collects reports as "+id" for a card that came into view and "-id" for one that left. */
function watcher() {
  const reports: string[] = [];
  const onItemsImpressionChanged = ({ changed }: ItemsImpressionEvent<Card>) =>
    reports.push(changed.map(({ item, isViewable }) => (isViewable ? '+' : '-') + item.id).join(' '));
  return { reports, onItemsImpressionChanged };
}

const keyExtractor = ({ id }: Card) => id;
const renderItem = ({ item }: { item: Card }) => <Text>{item.id}</Text>;

test('new items at the same places are news, a new array with the same items is none', () => {
  const { reports, ...props } = watcher();
  const list = (data: Card[]) => <List data={data} keyExtractor={keyExtractor} renderItem={renderItem} {...props} />;
  const [first, middle, last] = cards('0', '1', '2') as [Card, Card, Card];
  const loaded = cards('a', 'b', 'c') as [Card, Card, Card];
  const { rerender } = render(list([first, middle, last]));
  wait(1000);
  for (const data of [[first, loaded[1], last], loaded, [...loaded]]) {
    rerender(list(data));
    wait(1000);
  }
  expect(reports).toEqual(['+0 +1 +2', '+b -1', '+a +c -0 -2']);
});

test.each([
  ['more come at the end', 'abcd', false],
  ['one comes first', 'xabc', true],
  ['the first has gone', 'bc', true],
  ['two have changed places', 'acb', true],
])('rows hear of another place: %s', (_, then, isNews) => {
  const { result, rerender } = renderHook(usePlaces, { initialProps: [...'ab'] });
  rerender([...'abc']);
  const before = result.current;
  rerender([...then]);
  expect(result.current !== before).toBe(isNews);
});

test('a row that comes first in a list too short to scroll is seen', () => {
  const { reports, ...props } = watcher();
  const list = (data: Card[]) => <List data={data} keyExtractor={keyExtractor} renderItem={renderItem} {...props} />;
  const { rerender } = render(list(cards('a', 'b')));
  wait(1000);
  rerender(list(cards('new', 'a', 'b')));
  wait(1000);
  expect(reports.join(' ')).toContain('+new');
});

test('what is in view of a long list keeps its place when a row comes above it', () => {
  const list = (data: Card[]) => <List data={data} keyExtractor={keyExtractor} renderItem={renderItem} />;
  const data = cards(...Array.from({ length: 30 }, (_, index) => `${index}`));
  const { rerender } = render(list(data));
  const rows = screen.UNSAFE_getByType(ScrollView);
  fireEvent(rows, 'contentSizeChange', 400, 3000);
  fireEvent.scroll(rows, { nativeEvent: { contentOffset: { x: 0, y: 1000 } } });
  wait(1000);
  // The phone holds on to this mark as it moves.
  const mark = () => Number(/"height":0,"top":(\d+)/.exec(JSON.stringify(screen.toJSON()))?.[1]);
  const before = mark();
  rerender(list([...cards('new'), ...data]));
  wait(1000);
  expect(mark() - before).toBe(100);
});

test('of a long list only the rows that come to rest on screen are reported', () => {
  const { reports, ...props } = watcher();
  const data = cards(...Array.from({ length: 500 }, (_, index) => `${index}`));
  render(<List testID="rows" data={data} keyExtractor={keyExtractor} renderItem={renderItem} {...props} />);
  wait(1000);
  for (const y of [5000, 20_000, 30_000]) {
    fireEvent.scroll(screen.getByTestId('rows'), { nativeEvent: { contentOffset: { x: 0, y } } });
    wait(100);
  }
  wait(1000);
  const seen = reports
    .join(' ')
    .split(' ')
    .filter((report) => report.startsWith('+'));
  expect(seen.map(Number)).toEqual([0, 1, 2, 3, 4, 5, 6, 7, 8, 300, 301, 302, 303, 304, 305, 306, 307, 308]);
});

test('cards in a row count as seen only while the row is on screen, and again when it comes back', () => {
  const { reports, ...props } = watcher();
  render(
    <List
      testID="rows"
      data={cards(...'0123456789abcdefghij')}
      keyExtractor={keyExtractor}
      renderItem={({ item, isVisible }) =>
        item.id === '0' ? (
          <List horizontal data={cards('card')} isVisible={isVisible} {...{ keyExtractor, renderItem, ...props }} />
        ) : null
      }
    />,
  );
  const scrollTo = (y: number) => {
    fireEvent.scroll(screen.getByTestId('rows'), { nativeEvent: { contentOffset: { x: 0, y } } });
    wait(1000);
  };
  expect(reports).toEqual([]);
  wait(1000);
  expect(reports).toEqual(['+card']);
  scrollTo(200);
  expect(reports).toEqual(['+card']);
  scrollTo(0);
  expect(reports).toEqual(['+card', '+card']);
});

test('a flag that no list has made holds nothing back', () => {
  const { reports, ...props } = watcher();
  const never = { get: () => false } as SharedValue<boolean>;
  render(<List data={cards('a')} isVisible={never} keyExtractor={keyExtractor} renderItem={renderItem} {...props} />);
  wait(1000);
  expect(reports).toEqual(['+a']);
});

test('a carousel of two rows reports each card with its own position', () => {
  const onItemsImpressionChanged = jest.fn();
  const props: HorizontalCarouselProps<Card> = { keyExtractor, renderItem, onItemsImpressionChanged };
  render(<HorizontalCarousel data={cards('a', 'b', 'c')} numRows={{ count: 2, width: 100 }} {...props} />, {
    wrapper: ThemeProvider,
  });
  wait(1000);
  const [{ changed }] = onItemsImpressionChanged.mock.calls[0];
  expect(changed).toEqual([
    expect.objectContaining({ item: { id: 'a' }, index: 0, key: 'a.b' }),
    expect.objectContaining({ item: { id: 'b' }, index: 1, key: 'a.b' }),
    expect.objectContaining({ item: { id: 'c' }, index: 2, key: 'c' }),
  ]);
});

test('a carousel that gets the same items in a new array has no news', () => {
  const { reports, ...props } = watcher();
  const items = cards('a', 'b');
  const carousel = (data: Card[]) => <HorizontalCarousel data={data} renderItem={renderItem} {...props} />;
  const { rerender } = render(carousel(items), { wrapper: ThemeProvider });
  wait(1000);
  rerender(carousel([...items]));
  wait(1000);
  expect(reports).toEqual(['+a +b']);
});

/** Cards are 750 wide. */
const scrollCards = (x: number) =>
  fireEvent.scroll(screen.getByText('a'), { nativeEvent: { contentOffset: { x, y: 0 } } });

test('a timed carousel reports its first card, each one that comes to rest, and new data', () => {
  const onProgressChange = jest.fn();
  const carousel = (data: Card[]) => (
    <TimedCarousel data={data} renderCard={renderItem} onProgressChange={onProgressChange} />
  );
  const { rerender } = render(carousel(cards('a', 'b', 'c')), { wrapper: ThemeProvider });
  [300, 750, 1500].forEach(scrollCards);
  wait(1000);
  rerender(carousel(cards('d', 'e', 'f')));
  expect(onProgressChange.mock.calls).toEqual([[0], [2], [2]]);
});

test('a timed carousel that takes over the views of another row begins at its first card', () => {
  const onProgressChange = jest.fn();
  const flags = [createRowFlag(), createRowFlag()];
  flags.forEach((flag) => turnRowFlag(flag, true));
  const carousel = (data: Card[], row: number) => (
    <TimedCarousel data={data} renderCard={renderItem} onProgressChange={onProgressChange} isVisible={flags[row]} />
  );
  const { rerender } = render(carousel(cards('a', 'b', 'c'), 0), { wrapper: ThemeProvider });
  scrollCards(1500);
  wait(1000);
  const scrollTo = jest.spyOn(ScrollView.prototype, 'scrollTo').mockClear();
  rerender(carousel(cards('d', 'e', 'f'), 1));
  wait(1000);
  expect(scrollTo).toHaveBeenCalledWith(expect.objectContaining({ x: 0 }));
  expect(onProgressChange.mock.calls).toEqual([[0], [2], [0]]);
});

async function playCarousel(direction: 'ltr' | 'rtl' = 'ltr') {
  const carousel = <TimedCarousel autoplay data={cards('a', 'b', 'c')} renderCard={renderItem} />;
  render(<LocaleDirContext value={direction}>{carousel}</LocaleDirContext>, { wrapper: ThemeProvider });
  await act(async () => {}); // the phone tells whether a screen reader is on
  return jest.spyOn(ScrollView.prototype, 'scrollTo').mockClear();
}

test.each([
  ['one of its cards has the focus', 'focus', 'blur'],
  ['a finger lies on it', 'touchStart', 'touchEnd'],
  ['a finger that began on it scrolls the page', 'touchStart', 'touchCancel'],
  ['a finger moves it', 'scrollBeginDrag', 'scrollEndDrag'],
])('a timed carousel waits while %s', async (_, begin, end) => {
  const scrollTo = await playCarousel();
  fireEvent(screen.getByText('a'), begin);
  wait(10_000);
  expect(scrollTo).not.toHaveBeenCalled();
  fireEvent(screen.getByText('a'), end);
  wait(10_000);
  expect(scrollTo).toHaveBeenCalled();
});

test.each([
  ['ltr', [750, 1500, 0, 750]],
  ['rtl', [750, 0, 1500, 750]],
] as const)(
  'a timed carousel goes on to the next card, and after the last begins anew: %s',
  async (direction, places) => {
    const scrollTo = await playCarousel(direction);
    for (const x of places) {
      wait(10_000);
      expect(scrollTo.mock.lastCall?.[0]).toMatchObject({ x });
      scrollCards(x);
      wait(1000);
    }
  },
);

test.each([true, false])('a timed carousel stands still for a screen reader, on from the start: %s', async (isOn) => {
  jest.spyOn(AccessibilityInfo, 'isScreenReaderEnabled').mockResolvedValueOnce(isOn);
  const listen = jest.spyOn(AccessibilityInfo, 'addEventListener');
  const scrollTo = await playCarousel();
  if (!isOn) act(() => listen.mock.lastCall?.[1](true as never));
  wait(10_000);
  expect(scrollTo).not.toHaveBeenCalled();
});

test('a row whose size is told when the list has already become shorter breaks nothing', () => {
  const list = (data: Card[]) => <List data={data} keyExtractor={keyExtractor} renderItem={renderItem} />;
  const { rerender } = render(list(cards('a', 'b', 'c')));
  wait(1000);
  const [last] = screen.UNSAFE_getAllByType(View).filter(({ props }) => props.style?.[1]?.zIndex === 2);
  const tellSize = last?.props.onLayout;
  rerender(list(cards('a')));
  wait(1000);
  expect(() => tellSize({ nativeEvent: { layout: { x: 0, y: 0, width: 100, height: 50 } } })).not.toThrow();
});

test('a list goes on when a list inside it has left before it was laid out', () => {
  const layOut = jest.fn();
  /** Says, as a list does that is being drawn, that it isn't ready yet. */
  function Unready() {
    useRecyclerViewContext()?.markChildLayoutAsPending('unready');
    return null;
  }
  const unready = (
    <InnerList>
      <Unready />
    </InnerList>
  );
  const list = (data: Card[]) => (
    <List
      data={data}
      keyExtractor={keyExtractor}
      renderItem={({ item }) => (item.id === 'unready' ? unready : <Text>{item.id}</Text>)}
      onCommitLayoutEffect={layOut}
    />
  );
  const { rerender } = render(list(cards('a', 'unready')));
  wait(1000);
  expect(layOut).not.toHaveBeenCalled();
  rerender(list(cards('a', 'b')));
  wait(1000);
  expect(layOut).toHaveBeenCalled();
});
