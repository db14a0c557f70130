import { fireEvent, screen } from '@testing-library/react-native';

import { renderScreen } from '@/testing/renderScreen';
import { aBenefit, aPartner, requests, uuid } from '@/testing/services';

import { SavedOffersSection } from './SavedOffersSection';

const numbers = Array.from({ length: 100 }, (_, index) => index + 1);

const saved = numbers.map((number) => ({
  id: uuid('e', number),
  type: 'PERK',
  createdAt: new Date(1e12 - number).toISOString(),
}));

const benefits = (those: number[]) =>
  Object.fromEntries(those.map((number) => [`GET market/GB/benefits/${uuid('e', number)}`, aBenefit(number)]));

it.each([
  ['the newest', numbers, ['Benefit 1', 'Benefit 2', 'Benefit 3', 'Benefit 4'], 12],
  [
    'the newest that are still to be had',
    [2, 5, 11, 20, 23],
    ['Benefit 2', 'Benefit 5', 'Benefit 11', 'Benefit 20'],
    24,
  ],
])('shows %s, and asks for no more than it takes', async (_, those, shown, asked) => {
  const answers = { 'GET saved/saved-items': saved, 'GET market/GB/partners': [aPartner(1)], ...benefits(those) };
  await renderScreen(<SavedOffersSection title="Saved" onOpen={jest.fn()} />, { answers, member: 'ada' });
  shown.forEach((name, place) =>
    expect(screen.getByTestId(`home-saved-offers-card-${place}`)).toHaveTextContent(name, { exact: true }),
  );
  expect(requests.filter((request) => request.includes('/benefits/'))).toHaveLength(asked);
});

it.each([
  ['a visitor', undefined],
  ['a member who has saved nothing', 'ada'],
])('tells %s what saving is for', async (_, member) => {
  const onOpen = jest.fn();
  await renderScreen(<SavedOffersSection title="Saved" onOpen={onOpen} />, {
    answers: { 'GET saved/saved-items': [] },
    member,
  });
  expect(screen.getByText(/^Tap the heart/)).toBeTruthy();
  fireEvent.press(screen.getByText('Learn more'));
  expect(onOpen).toHaveBeenCalledWith('/saved');
});
