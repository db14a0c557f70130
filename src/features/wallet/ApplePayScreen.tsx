import { router, useFocusEffect } from 'expo-router';
import { useCallback } from 'react';

import { WEB_BASE_URL } from '@/config';
import { Spinner, useIsOverdue } from '@/design-system';
import { webViewHref } from '@/links';
import { useAuthStore, useFlag } from '@/member';
import { track } from '@/reporting';

import { useApplePayInvoker, useWalletPartner } from './useApplePayInvoker';

/** Reports can do without the brand. */
const PATIENCE_MS = 3000;

/** Where links to the wallet campaign arrive, and go on at once. */
export function ApplePayScreen() {
  const isInApp = useFlag('apple-pay', false);
  const region = useAuthStore((state) => state.userRegion);
  const locale = useAuthStore((state) => state.userLocale);
  const { data: partner, isPending } = useWalletPartner();
  const isOverdue = useIsOverdue(isPending, PATIENCE_MS);
  const { validateAndLaunchApplePay } = useApplePayInvoker();
  const page = `${WEB_BASE_URL}/${region}/${locale}/apple-pay`;
  const isReady = !isPending || isOverdue;
  const partnerId = partner?.id;

  useFocusEffect(
    useCallback(() => {
      if (!isInApp) return router.replace(webViewHref(page));
      if (!isReady) return;
      void track('Flow Started', { eventName: 'Flow Started', eventCategory: 'partner', partnerId });
      validateAndLaunchApplePay();
    }, [isInApp, page, isReady, partnerId, validateAndLaunchApplePay]),
  );
  return <Spinner />;
}
