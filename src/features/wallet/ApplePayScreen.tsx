import { router, useFocusEffect } from 'expo-router';
import { useCallback } from 'react';

import { GO_ON_WITHOUT_MS, WEB_BASE_URL } from '@/config';
import { stageOfPage } from '@/data';
import { Spinner, useIsOverdue } from '@/design-system';
import { webViewHref } from '@/links';
import { useAuthStore, useFlag } from '@/member';
import { track } from '@/reporting';

import { useApplePayInvoker, useWalletPartner } from './useApplePayInvoker';

/** Where links to the wallet campaign arrive, and go on at once. */
export function ApplePayScreen() {
  const isInApp = useFlag('apple-pay', false);
  const region = useAuthStore((state) => state.userRegion);
  const locale = useAuthStore((state) => state.userLocale);
  const query = useWalletPartner();
  const isLoading = stageOfPage(query) === 'loading';
  const isOverdue = useIsOverdue(isLoading, GO_ON_WITHOUT_MS.walletPartner);
  const { validateAndLaunchApplePay } = useApplePayInvoker();
  const page = `${WEB_BASE_URL}/${region}/${locale}/apple-pay`;
  const isReady = !isLoading || isOverdue;
  const partnerId = query.data?.id;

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
