import { type Href, router, useFocusEffect, useLocalSearchParams } from 'expo-router';
import { useCallback } from 'react';

import { WEB_BASE_URL, getLandingUrl } from '@/config';
import { FullScreenLoader } from '@/design-system';
import { type VerificationAction, appendParams, toRouteParam } from '@/links';
import { type TextKey, useTranslation } from '@/locales';
import { checkAccount, useAuthStore, useFlag } from '@/member';
import { goBackOrHome } from '@/navigation';
import { uxCam } from '@/reporting';

import { IDFVerification } from './IDFVerification';
import { V5WebViewWithTitle } from './V5WebViewWithTitle';

interface Flow {
  page: 'landing' | 'verification';
  title: TextKey;
  /** Switches to the pages in the system's browser. */
  browserFlag?: 'verify' | 'reverify';
}

const LANDING: Flow = { page: 'landing', title: 'AccountTerms.IDCardCompleteVerificationButton' };
const VERIFICATION: Flow = { page: 'verification', title: 'BlogTerms.ArticleFooterRegNotVerifiedCopyCTA' };

const FLOWS: Record<VerificationAction, Flow> = {
  register: { ...LANDING, browserFlag: 'verify' },
  'app-exit': { ...LANDING, browserFlag: 'verify' },
  'v5-register': LANDING,
  verify: { ...VERIFICATION, browserFlag: 'verify' },
  'v5-verify': VERIFICATION,
  reverify: { page: 'verification', title: 'AccountTerms.ReverifyNow', browserFlag: 'reverify' },
};

const isAction = (action: string | undefined): action is VerificationAction =>
  action !== undefined && Object.hasOwn(FLOWS, action);

function useIsInBrowser({ browserFlag }: Flow) {
  const flags = { verify: useFlag('new-idf-verify-flow', false), reverify: useFlag('new-idf-re-verify-flow', false) };
  return browserFlag !== undefined && flags[browserFlag];
}

interface FlowProps {
  action: VerificationAction;
  onComplete: (redirect?: Href) => void;
}

function VerificationFlow({ action, onComplete }: FlowProps) {
  const { t } = useTranslation();
  const { userRegion, userLocale } = useAuthStore();
  const flow = FLOWS[action];

  if (useIsInBrowser(flow)) return <IDFVerification action={action} onComplete={onComplete} />;
  return (
    <V5WebViewWithTitle
      uri={flow.page === 'landing' ? getLandingUrl(userRegion, userLocale) : `${WEB_BASE_URL}/account/wayf`}
      title={t(flow.title)}
      onComplete={onComplete}
    />
  );
}

/** Lets members prove their status on our web pages, and then takes them on. */
export function Verify() {
  const { action, returnHref } = useLocalSearchParams<'/verify'>();
  useFocusEffect(
    useCallback(() => {
      uxCam.tagScreenName(uxCam.ScreenName.WebView);
      return () => void checkAccount();
    }, []),
  );

  function complete(redirect?: Href) {
    if (redirect) {
      router.dismissTo(returnHref ? appendParams(redirect, { returnHref: toRouteParam(returnHref) }) : redirect);
    } else if (returnHref) router.dismissTo(returnHref);
    else goBackOrHome();
  }

  if (!isAction(action)) return <FullScreenLoader />;
  // The pages may send the member on to this very screen with another action.
  return <VerificationFlow key={action} action={action} onComplete={complete} />;
}
