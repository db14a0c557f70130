import { useIsFocused } from 'expo-router';

import { UnderOverlays } from '@/design-system';
import { ModalManager } from '@/features/prompts';
import { AppsFlyerRedirect, CampaignRedirect, DismissToRedirect, NavigateWithReturnHref } from '@/navigation';

import { MainStack } from './MainStack';
import type { OnboardingRedirectAction } from './decideAction';

/** All main screens, with the one redirect that applies and the prompts over them; or a stop in their place. */
export function IndexRouteStack({ action }: { action: OnboardingRedirectAction }) {
  const isFocused = useIsFocused();
  switch (action.action) {
    case 'first-time-install':
      return <DismissToRedirect href="/(onboarding)/landing?action=fresh-install" />;
    case 'forced-update':
      return <DismissToRedirect href="/(onboarding)/forced-update" />;
    case 'unsupported-region':
      return <DismissToRedirect href="/(onboarding)/unsupported-region" />;
    default:
      return (
        <>
          <UnderOverlays>
            <MainStack />
          </UnderOverlays>
          {action.action === 'campaign-flow' && <CampaignRedirect url={action.url} />}
          {action.action === 'onboarding-flow' && <NavigateWithReturnHref href="/(onboarding)/onboarding-journey" />}
          {action.action === 'graduate-flow' && <NavigateWithReturnHref href="/(onboarding)/graduate-flow" />}
          {action.action === 'appsflyer-flow' && <AppsFlyerRedirect url={action.url} />}
          {/* Main screens may lie beneath the onboarding and above it, and a prompt belongs to those in sight. */}
          {isFocused && <ModalManager />}
        </>
      );
  }
}
