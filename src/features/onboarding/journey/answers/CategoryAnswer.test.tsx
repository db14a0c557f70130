import { fireEvent, screen, waitFor } from '@testing-library/react-native';

import { useMemberScopedModalStore, useMemberScopedOnboardingFlowStore } from '@/member';
import { notificationService } from '@/reporting';
import { renderScreen, settle } from '@/testing/renderScreen';
import { aPartner, sent, uuid } from '@/testing/services';

import { CategoryAnswer } from './CategoryAnswer';

jest.mock('@gorhom/bottom-sheet', () => jest.requireActual('@gorhom/bottom-sheet/mock')); // the sheet is always open
jest.mock('expo-router', () => ({ ...jest.requireActual('expo-router'), useIsFocused: () => true }));
const sheet = jest.requireMock('@gorhom/bottom-sheet').BottomSheetModal.prototype;

const categoryId = uuid('d', 1);
const gone = [91, 92, 93, 94, 95, 96].map((number) => uuid('a', number));

it('shows an answer’s brands, first those picked for it, without any that has gone, and saves them', async () => {
  const openSheet = jest.spyOn(sheet, 'present').mockImplementation(function (this: typeof sheet) {
    this.props.onAnimate();
  });
  const closeSheet = jest.spyOn(sheet, 'dismiss');
  useMemberScopedOnboardingFlowStore.setState({ selectedCategoriesAnswers: [] });
  jest.spyOn(notificationService, 'getNotificationPermissionStatus').mockResolvedValue({ granted: false } as never);
  const showAll = jest.fn();
  await renderScreen(
    <CategoryAnswer answer={{ categoryId, title: 'Food', partners: [...gone, uuid('a', 3)] }} onExpanded={showAll} />,
    {
      member: 'kit',
      answers: {
        'GET market/GB/partners': [1, 2, 3].map((number) =>
          aPartner(number, {
            categoryIds: [number === 2 ? uuid('d', 2) : categoryId],
            logo: `https://pictures.example/${number}.png`,
          }),
        ),
        'GET saved/saved-items': [],
      },
    },
  );
  const logos = JSON.stringify(screen.toJSON()).match(/"uri":"[^"]*3\.png"/g);
  expect(logos).toHaveLength(2); // beside the answer and in the sheet
  expect(screen.queryByRole('button', { name: 'Food' })).toBeNull(); // one stop is enough
  fireEvent.press(screen.getByRole('checkbox', { name: 'Food' }));
  await settle();
  await waitFor(() => expect(showAll).toHaveBeenCalledTimes(1));
  const brands = screen.getAllByTestId('category-answer-slider-save-brand-button');
  const [beside, inSheet] = [brands.slice(0, 2), brands.slice(2)];
  for (const shown of [beside, inSheet]) {
    expect(shown.map((brand) => brand.props.accessibilityLabel)).toEqual(['Brand 3', 'Brand 1']);
  }
  expect(screen.getAllByTestId('save-button')).toHaveLength(4);

  fireEvent.press(screen.getByText('See all'));
  expect(openSheet).toHaveBeenCalled();
  expect(screen.getByRole('header', { name: 'Food' })).toBeTruthy();
  expect(screen.getByText('2 brands')).toBeTruthy();
  fireEvent.press(inSheet[0]!);
  await settle();
  expect(useMemberScopedModalStore.getState().modal).toBeUndefined(); // the journey itself asks about notifications
  const saved = sent.filter(({ method }) => method !== 'get');
  expect(saved.map(({ data }) => JSON.parse(data))).toEqual([expect.objectContaining({ brandId: uuid('a', 3) })]);
  fireEvent.press(screen.getByText('Done'));
  expect(closeSheet).toHaveBeenCalled();
});

it('opens at once, before it’s known which brands it has', async () => {
  const answer = { categoryId, title: 'Food', partners: [] };
  useMemberScopedOnboardingFlowStore.setState({ selectedCategoriesAnswers: [answer] });
  await renderScreen(<CategoryAnswer answer={answer} onExpanded={() => {}} />, {
    answers: { 'GET market/GB/partners': () => new Promise(() => {}) },
    held: 1,
  });
  expect(screen.getByText('See all')).toBeTruthy();
  expect(screen.getByLabelText('Loading')).toBeTruthy(); // in the sheet
});

it('shows the brands that it has while another doesn’t come', async () => {
  const answer = { categoryId, title: 'Food', partners: [uuid('a', 1), uuid('a', 2)] };
  useMemberScopedOnboardingFlowStore.setState({ selectedCategoriesAnswers: [answer] });
  await renderScreen(<CategoryAnswer answer={answer} onExpanded={() => {}} />, {
    answers: {
      'GET market/GB/partners': [aPartner(2)],
      [`GET market/GB/partners/${uuid('a', 1)}`]: () => new Promise(() => {}),
    },
    held: 1,
  });
  expect(screen.getAllByRole('button', { name: 'Brand 2' })).toHaveLength(2); // beside the answer and in the sheet
});
