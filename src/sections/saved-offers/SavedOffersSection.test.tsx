import { fireEvent, screen, waitFor } from '@testing-library/react-native';
import { AccessibilityInfo } from 'react-native';

import { type ItemsImpressionEvent, cameIntoView } from '@/design-system';
import { renderScreen, settle } from '@/testing/renderScreen';
import { aBenefit, aPartner, requests, uuid } from '@/testing/services';

import { SavedOffersSection } from './SavedOffersSection';
import type { SavedOffersTile } from './savedTiles';

const numbers = Array.from({ length: 100 }, (_, index) => index + 1);

const saved = numbers.map((number) => ({
  id: uuid('e', number),
  type: 'PERK',
  createdAt: new Date(1e12 - number).toISOString(),
}));

const benefits = (those: number[]) =>
  Object.fromEntries(those.map((number) => [`GET market/GB/benefits/${uuid('e', number)}`, aBenefit(number)]));

it.each([
  ['the newest', benefits(numbers), ['Benefit 1', 'Benefit 2', 'Benefit 3', 'Benefit 4'], 12],
  [
    'the newest that are still to be had',
    benefits([2, 5, 11, 20, 23]),
    ['Benefit 2', 'Benefit 5', 'Benefit 11', 'Benefit 20'],
    24,
  ],
  [
    'nothing while the service is down',
    Object.fromEntries(Object.keys(benefits(numbers)).map((one) => [one, 500])),
    [],
    12,
  ],
])('shows %s, and asks for no more than it takes', async (_, content, shown, asked) => {
  const answers = { 'GET saved/saved-items': saved, 'GET market/GB/partners': [aPartner(1)], ...content };
  await renderScreen(<SavedOffersSection title="Saved" onOpen={jest.fn()} />, { answers, member: 'ada' });
  shown.forEach((name, place) =>
    expect(screen.getByTestId(`home-saved-offers-card-${place}`)).toHaveTextContent(name, { exact: true }),
  );
  expect(new Set(requests.filter((request) => request.includes('/benefits/'))).size).toBe(asked);
});

it.each([
  ['a visitor', undefined],
  ['a member who has saved nothing', 'ada'],
])('tells %s what saving is for, but not out loud', async (_, member) => {
  const announce = jest.spyOn(AccessibilityInfo, 'announceForAccessibility');
  const onOpen = jest.fn();
  await renderScreen(<SavedOffersSection title="Saved" onOpen={onOpen} />, {
    answers: { 'GET saved/saved-items': [] },
    member,
  });
  expect(screen.getByText(/^Tap the heart/)).toBeTruthy();
  expect(announce).not.toHaveBeenCalled();
  fireEvent.press(screen.getByText('Learn more'));
  expect(onOpen).toHaveBeenCalledWith('/saved');
});

it('keeps the place of a brand that comes late, and counts it as seen then', async () => {
  let arrive = () => {};
  const late = new Promise<void>((resolve) => (arrive = resolve));
  const answers = {
    'GET saved/saved-items': [{ id: uuid('a', 2), type: 'BRAND', createdAt: new Date(2e12).toISOString() }, saved[0]],
    [`GET market/GB/partners/${uuid('a', 2)}`]: () => late.then(() => aPartner(2)),
    ...benefits([1]),
  };
  const seen: (string | undefined)[] = [];
  const note = (event: ItemsImpressionEvent<SavedOffersTile>) =>
    cameIntoView(event).forEach(({ item }) => seen.push(item.partner?.displayName));
  await renderScreen(<SavedOffersSection title="Saved" onOpen={jest.fn()} onItemsImpressionChanged={note} />, {
    answers,
    member: 'ada',
    held: 1,
  });
  await waitFor(() => expect(seen).toHaveLength(2));
  expect(screen.getByTestId('home-saved-offers-card-1')).toHaveTextContent('Benefit 1');
  arrive();
  await settle();
  expect(screen.getByTestId('home-saved-offers-card-0')).toHaveTextContent('Brand 2');
  await waitFor(() => expect(seen.slice(2)).toEqual(['Brand 2']));
});
