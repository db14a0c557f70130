import { fireEvent, screen } from '@testing-library/react-native';

import { useMemberScopedOnboardingFlowStore } from '@/member';
import { renderScreen, settle } from '@/testing/renderScreen';
import { aPartner, sent, uuid } from '@/testing/services';

import { CategoryAnswer } from './CategoryAnswer';

const categoryId = uuid('d', 1);
const gone = uuid('a', 99);

it('shows an answer’s brands, first those picked for it, without any that has gone, and saves them', async () => {
  useMemberScopedOnboardingFlowStore.setState({ selectedCategoriesAnswers: [] });
  await renderScreen(
    <CategoryAnswer answer={{ categoryId, title: 'Food', partners: [gone, uuid('a', 3)] }} onExpanded={() => {}} />,
    {
      member: 'kit',
      answers: {
        'GET market/GB/partners': [1, 2, 3].map((number) =>
          aPartner(number, { categoryIds: [number === 2 ? uuid('d', 2) : categoryId] }),
        ),
        'GET saved/saved-items': [],
      },
    },
  );
  fireEvent.press(screen.getByRole('button', { name: 'Food' }));
  await settle();
  const brands = screen.getAllByTestId('category-answer-slider-save-brand-button');
  expect(brands.map((brand) => brand.props.accessibilityLabel)).toEqual(['Brand 3', 'Brand 1']);
  expect(screen.getAllByTestId('save-button')).toHaveLength(2);

  fireEvent.press(screen.getByRole('button', { name: 'Brand 3' }));
  await settle();
  const saved = sent.filter(({ method }) => method !== 'get');
  expect(saved.map(({ data }) => JSON.parse(data))).toEqual([expect.objectContaining({ brandId: uuid('a', 3) })]);
});
