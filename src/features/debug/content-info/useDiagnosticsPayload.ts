import { useLocalSearchParams } from 'expo-router';

import { buildNumber, readableVersion } from '@/config';
import { useAuth0Store } from '@/identity';
import { useAuthStore, useGetMemberAccount } from '@/member';
import { usePrivacyStore } from '@/reporting';

import type { DiagnosticsData } from './context';
import { formatDate } from './formatDate';

/** Writes down what a report of a wrong card needs to say. */
export function useDiagnosticsPayload() {
  const { data: account } = useGetMemberAccount();
  const { userRegion, userIsGraduate } = useAuthStore();
  const memberId = useAuth0Store((state) => state.quorvex_id);
  const { consentStatuses, appTrackingGranted, getAsQXCookiePreferencesString } = usePrivacyStore();
  const { screenPathname } = useLocalSearchParams<'/content-info-modal'>();

  function buildPayload(data?: DiagnosticsData) {
    const digest = {
      ...data,
      member: {
        id: memberId ?? account?.id ?? 'unknown',
        state: account?.state ?? 'unknown',
        region: account?.regionCode ?? userRegion,
        isGraduate: account?.isGraduate ?? userIsGraduate,
      },
      app: { platform: 'android', version: readableVersion, buildNumber },
      consent: {
        statuses: consentStatuses,
        appTrackingGranted,
        cookiePreferences: getAsQXCookiePreferencesString(),
      },
      screenPathname: screenPathname ?? 'unknown',
      timestamp: formatDate(new Date().toISOString()),
    };
    return JSON.stringify(digest, null, 2);
  }

  return { buildPayload };
}
