import { useMemberScopedOnboardingFlowStore } from './onboardingFlowStore';

it('a category that is pressed again is out, and the others stay', () => {
  const { toggleCategoryAnswer, isCategoryAnswerSelected } = useMemberScopedOnboardingFlowStore.getState();
  const [food, books] = ['food', 'books'].map((categoryId) => () => ({ categoryId, title: '', partners: [] }));
  [food!, books!, food!].forEach((answer) => toggleCategoryAnswer(answer()));
  expect([food!, books!].map((answer) => isCategoryAnswerSelected(answer()))).toEqual([false, true]);
});
