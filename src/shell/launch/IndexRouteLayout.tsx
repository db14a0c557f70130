import { ModalManager } from '@/features/prompts';
import { AppsFlyerRedirect, CampaignRedirect, DismissToRedirect, NavigateWithReturnHref } from '@/navigation';

import { MainStack } from './MainStack';
import { useIsVisit } from './useIsVisit';
import { useOnboardingRedirect } from './useOnboardingRedirect';

/** All main screens, with the one redirect that applies at launch and the prompts over them. */
export function IndexRouteLayout() {
  const redirect = useOnboardingRedirect();
  if (useIsVisit()) return <MainStack />;
  switch (redirect.action) {
    case 'first-time-install':
      return <DismissToRedirect href="/(onboarding)/landing?action=fresh-install" />;
    case 'forced-update':
      return <DismissToRedirect href="/(onboarding)/forced-update" />;
    case 'unsupported-region':
      return <DismissToRedirect href="/(onboarding)/unsupported-region" />;
    default:
      return (
        <>
          <MainStack />
          {redirect.action === 'campaign-flow' && <CampaignRedirect url={redirect.url} />}
          {redirect.action === 'onboarding-flow' && <NavigateWithReturnHref href="/(onboarding)/onboarding-journey" />}
          {redirect.action === 'graduate-flow' && <NavigateWithReturnHref href="/(onboarding)/graduate-flow" />}
          {redirect.action === 'appsflyer-flow' && <AppsFlyerRedirect url={redirect.url} />}
          <ModalManager />
        </>
      );
  }
}
