import { Stack } from 'expo-router';
import { StatusBar } from 'expo-status-bar';
import { useEffect } from 'react';

import { useInitaliseData } from '@/data';
import { AppInSight, UnderScreens, theme } from '@/design-system';
import { useAuth0IsReady } from '@/identity';
import { useAppStatsStore } from '@/logging';
import { useFlag, useSyncMemberState } from '@/member';
import { SplashCover } from '@/platform/splash';
import {
  notificationService,
  useAppsFlyerSession,
  useExponeaInAppMessages,
  useExponeaNotifications,
  usePrivacyConsent,
  useSystemStore,
  useTrackScreenView,
  uxCam,
} from '@/reporting';

import { useAppsFlyer } from '../links/useAppsFlyer';
import { useDeepLink } from '../links/useDeepLink';
import { useSystemLinks } from '../links/useSystemLinks';
import { useSplash } from './useSplash';

const PLAIN = {
  headerShown: false,
  animation: 'none',
  contentStyle: { backgroundColor: theme.colors.background_secondary }, // what the splash screen leaves behind
} as const;

const AppStack = () => (
  <>
    <StatusBar style="dark" />
    <Stack screenOptions={PLAIN} screenLayout={({ children }) => <UnderScreens>{children}</UnderScreens>}>
      <Stack.Screen name="(main)" />
      <Stack.Screen name="(onboarding)" />
      <Stack.Screen name="+not-found" />
    </Stack>
  </>
);

function useUxCam(hasConsentCompleted: boolean) {
  const isReplayOn = useFlag('xcam', false);
  useEffect(() => {
    if (hasConsentCompleted && isReplayOn) void uxCam.initialize();
  }, [hasConsentCompleted, isReplayOn]);
}

function useNotifications(hasConsentCompleted: boolean) {
  const hasJourney = useFlag('OnboardingFlow', false); // which asks for the permission itself
  const isExponeaConfigured = useSystemStore((state) => state.isExponeaConfigured);
  useEffect(() => {
    if (!isExponeaConfigured) return;
    void notificationService.clearNotificationBadge();
    if (hasConsentCompleted && !hasJourney) void notificationService.requestPermissions();
  }, [isExponeaConfigured, hasConsentCompleted, hasJourney]);
}

/** Starts what depends on the member, in this order, and keeps the splash screen up until they are known. */
export function AppLayout() {
  useSystemLinks();
  useAppsFlyer();
  useDeepLink();
  useExponeaNotifications();
  useExponeaInAppMessages();
  useAppsFlyerSession();
  const isAuthReady = useAuth0IsReady();
  useInitaliseData({ isAuthReady });
  const isUserReady = useSyncMemberState({ isAuthReady }) !== false;
  const { hasConsentCompleted } = usePrivacyConsent({ isUserReady });

  useEffect(() => useAppStatsStore.getState().incrementTimesUserOpenedApp(), []);
  const isInSight = useSplash(isUserReady);
  useTrackScreenView({ isInSight });
  useUxCam(hasConsentCompleted);
  useNotifications(hasConsentCompleted);

  return (
    <AppInSight value={isInSight}>
      <AppStack />
      {!isInSight && <SplashCover />}
    </AppInSight>
  );
}
