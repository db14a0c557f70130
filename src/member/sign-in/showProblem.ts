import { i18n } from '@/locales';
import { showAlert } from '@/platform/alert';

/** For a sign-in or sign-out that failed: without a word it looks as if it had worked. */
export const showProblem = () =>
  showAlert({
    title: i18n.t('ErrorTerms.SmallProblem'),
    message: i18n.t('ErrorTerms.RetryCopy'),
    buttons: [{ text: i18n.t('Terms.OKConfirmation') }],
  });
