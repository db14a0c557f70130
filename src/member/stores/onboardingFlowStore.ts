import { storageByMemberId } from '@/identity';
import { type MemberScopedStorage, createMemberScopedStore } from '@/storage';

/** A category that the member picked in the onboarding journey. */
export interface JourneyAnswer {
  categoryId: string;
  title: string;
  partners: string[];
}

interface OnboardingFlowState {
  selectedCategoriesAnswers: JourneyAnswer[];
  hasSeenOnboardingFlow: boolean;
}

const initial: OnboardingFlowState = { selectedCategoriesAnswers: [], hasSeenOnboardingFlow: false };

const isSame = (answer: JourneyAnswer) => (other: JourneyAnswer) => other.categoryId === answer.categoryId;

/** How far the member is with the onboarding journey. */
export const generateMemberScopedOnboardingFlowStore = (storage: MemberScopedStorage) =>
  createMemberScopedStore({ name: 'onboarding-flow-storage', storage, initial }, (set, get) => ({
    toggleCategoryAnswer: (answer: JourneyAnswer) =>
      set(({ selectedCategoriesAnswers: answers }) => ({
        selectedCategoriesAnswers: answers.some(isSame(answer))
          ? answers.filter((other) => !isSame(answer)(other))
          : [...answers, answer],
      })),
    isCategoryAnswerSelected: (answer: JourneyAnswer) => get().selectedCategoriesAnswers.some(isSame(answer)),
    cleanSelectedCategoryAnswers: () => set({ selectedCategoriesAnswers: [] }),
    setHasSeenOnboardingFlow: (hasSeenOnboardingFlow: boolean) => set({ hasSeenOnboardingFlow }),
  }));

export const useMemberScopedOnboardingFlowStore = generateMemberScopedOnboardingFlowStore(storageByMemberId);
