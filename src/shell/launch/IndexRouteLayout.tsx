import { Stack } from 'expo-router';

import { versionName } from '@/config';
import { ModalManager } from '@/features/prompts';
import { useAuthStore, useFlag, useOnboardingStore } from '@/member';
import {
  AppsFlyerRedirect,
  CampaignRedirect,
  DismissToRedirect,
  NavigateWithReturnHref,
  useGetScreenOptions,
} from '@/navigation';

import { useCampaignRedirect } from './campaignFlow';
import { type OnboardingRedirectAction, decideAction } from './decideAction';
import { useGraduateFlow } from './graduateFlow';
import { useOnboardingFlow, usePersonalizeApp } from './onboardingFlows';
import { useAppsFlyerRedirect } from './useAppsFlyerRedirect';

function useOnboardingRedirect(): OnboardingRedirectAction {
  return decideAction({
    isFreshInstall: !useOnboardingStore((state) => state.isLandingScreenActioned),
    forcedUpdateMinimumVersion: useFlag('ForceUpdateMinimumAppVersion', ''),
    appVersion: versionName,
    userRegionCode: useAuthStore((state) => state.userRegion),
    graduateFlow: useGraduateFlow(),
    onboardingFlow: useOnboardingFlow(),
    personalizeApp: usePersonalizeApp(),
    campaignRedirectFlow: useCampaignRedirect(),
    appsflyerRedirectFlow: useAppsFlyerRedirect(),
  });
}

const HIDDEN = { headerShown: false } as const;

const WITHOUT_HEADER = [
  '(tabs)',
  'partners',
  'categories',
  'chat',
  'lists',
  'personalised-lists',
  'campaigns',
  'leaderboards',
  'webview',
  'games',
  'debug',
  'self-hosted',
  'pdfview',
];

function MainStack() {
  const { modalScreenOptions, baseFormSheetScreenOptions } = useGetScreenOptions();
  return (
    <Stack initialRouteName="(tabs)" screenOptions={{ headerShadowVisible: false, headerTitleAlign: 'center' }}>
      {WITHOUT_HEADER.map((name) => (
        <Stack.Screen key={name} name={name} options={HIDDEN} />
      ))}
      <Stack.Screen name="apple-pay" options={{ ...HIDDEN, animation: 'none' }} />
      <Stack.Screen name="giveaways" options={modalScreenOptions} />
      <Stack.Screen
        name="status-selection"
        options={{
          ...baseFormSheetScreenOptions,
          animation: 'slide_from_bottom',
          gestureDirection: 'vertical',
          sheetAllowedDetents: [0.25],
          sheetCornerRadius: 10,
          sheetElevation: 24,
          sheetExpandsWhenScrolledToEdge: false,
        }}
      />
      <Stack.Screen
        name="content-info-modal"
        options={{
          ...baseFormSheetScreenOptions,
          sheetAllowedDetents: [0.9],
          sheetInitialDetentIndex: 0,
          sheetLargestUndimmedDetentIndex: 0,
        }}
      />
      <Stack.Screen name="id-card-modal" options={{ ...HIDDEN, presentation: 'transparentModal', animation: 'fade' }} />
      <Stack.Screen
        name="id-customisation-modal"
        options={{
          ...baseFormSheetScreenOptions,
          sheetAllowedDetents: [0.4],
          sheetInitialDetentIndex: 0,
          sheetLargestUndimmedDetentIndex: 0,
        }}
      />
    </Stack>
  );
}

/** All main screens, with the one redirect that applies at launch and the prompts over them. */
export function IndexRouteLayout() {
  const redirect = useOnboardingRedirect();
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
