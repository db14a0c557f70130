import { onlineManager } from '@tanstack/react-query';
import { Stack } from 'expo-router';
import { StatusBar } from 'expo-status-bar';
import { useEffect } from 'react';

import { useInitaliseData } from '@/data';
import { useAuth0IsReady } from '@/identity';
import { useAppStatsStore } from '@/logging';
import { refetchGetMemberAccount, useFlag, useSyncMemberState } from '@/member';
import { appState } from '@/platform/app-state';
import { splash } from '@/platform/splash';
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

import { useAppsFlyer } from './links/useAppsFlyer';
import { useDeepLink } from './links/useDeepLink';

const SPLASH_DELAY_MS = 100;

const PLAIN = { headerShown: false, animation: 'none' } as const;

const AppStack = () => (
  <>
    <StatusBar style="dark" />
    <Stack screenOptions={PLAIN}>
      <Stack.Screen name="(main)" />
      <Stack.Screen name="(onboarding)" />
      <Stack.Screen name="+not-found" />
    </Stack>
  </>
);

function useSplash(isUserReady: boolean) {
  useEffect(() => {
    if (!isUserReady) return;
    const timer = setTimeout(splash.hide, SPLASH_DELAY_MS);
    return () => clearTimeout(timer);
  }, [isUserReady]);

  // A start whose account request failed for good would wait for ever: ask again at every chance.
  useEffect(() => {
    if (isUserReady) return;
    const stopWaiting = [
      appState.onChange((state) => state === 'active' && void refetchGetMemberAccount()),
      onlineManager.subscribe((isOnline) => isOnline && void refetchGetMemberAccount()),
    ];
    return () => stopWaiting.forEach((stop) => stop());
  }, [isUserReady]);
}

function useSessionReplay(hasConsentCompleted: boolean) {
  const isReplayOn = useFlag('xcam', false);
  useEffect(() => {
    if (hasConsentCompleted && isReplayOn) void uxCam.initialize();
  }, [hasConsentCompleted, isReplayOn]);
}

function useNotifications(isStoresHydrated: boolean, hasConsentCompleted: boolean) {
  const hasJourney = useFlag('OnboardingFlow', false); // which asks for the permission itself
  const isExponeaConfigured = useSystemStore((state) => state.isExponeaConfigured);
  useEffect(() => {
    if (!isStoresHydrated || !isExponeaConfigured) return;
    void notificationService.clearNotificationBadge();
    if (hasConsentCompleted && !hasJourney) void notificationService.requestPermissions();
  }, [isStoresHydrated, isExponeaConfigured, hasConsentCompleted, hasJourney]);
}

/** Starts what depends on the member, in this order, and keeps the splash screen up until they are known. */
export function AppLayout() {
  useTrackScreenView();
  useAppsFlyer();
  useDeepLink();
  useExponeaNotifications();
  useExponeaInAppMessages();
  useAppsFlyerSession();
  const isAuthReady = useAuth0IsReady();
  const { isStoresHydrated } = useInitaliseData({ isAuthReady });
  const syncedMember = useSyncMemberState({ isAuthReady });
  const isUserReady = isAuthReady && isStoresHydrated && Boolean(syncedMember);
  const { hasConsentCompleted } = usePrivacyConsent({ isUserReady });

  useEffect(() => useAppStatsStore.getState().incrementTimesUserOpenedApp(), []);
  useSplash(isUserReady);
  useSessionReplay(hasConsentCompleted);
  useNotifications(isStoresHydrated, hasConsentCompleted);

  return <AppStack />;
}
