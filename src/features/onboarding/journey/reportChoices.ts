import { getCategory } from '@/data';
import { Logger } from '@/logging';
import type { JourneyAnswer } from '@/member';
import { Exponea, track } from '@/reporting';

/** Tells the marketing platform which categories the member likes. */
export async function reportPreferences(answers: JourneyAnswer[]) {
  if (answers.length === 0) return;
  try {
    const categories = answers.map(({ categoryId }) => categoryId);
    await Exponea.trackEvent('onboarding-flow-user-preferences', { categories });
  } catch (error) {
    Logger.error('useBloomReachTracking', 'Error sending user category preferences to BR: ', error);
  }
}

async function reportAnswer({ categoryId, title }: JourneyAnswer) {
  try {
    const category = await getCategory({ identifier: categoryId });
    await track('content interaction', {
      contentName: title.toLowerCase(),
      contentType: 'onboarding survey',
      placement: category?.name.toLowerCase() ?? 'onboarding journey',
      linkDestination: '',
    });
  } catch (error) {
    Logger.warn('onboarding-journey', 'A category couldn’t be looked up', error);
  }
}

export const reportAnswers = (answers: JourneyAnswer[]) => answers.forEach((answer) => void reportAnswer(answer));
