import { useCallback } from 'react';

import { useTranslation } from '@/locales';
import { useAuth } from '@/member';
import { showAlert } from '@/platform/alert';

/** Signs the member out, and tells them when this phone may still hold their account. */
export function useSignOut() {
  const { t } = useTranslation();
  const { logout } = useAuth();
  // Screens sign out when they get focus, so this has to stay the same function.
  return useCallback(async () => {
    if (await logout()) return;
    showAlert({
      title: t('ErrorTerms.SmallProblem'),
      message: t('ErrorTerms.RetryCopy'),
      buttons: [{ text: t('Terms.OKConfirmation') }],
    });
  }, [logout, t]);
}
