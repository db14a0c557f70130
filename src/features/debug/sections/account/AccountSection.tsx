import { router } from 'expo-router';

import { getAccessTokenClaims, useAuth0Store } from '@/identity';
import { useGetMemberAccount } from '@/member';

import { DebugTitle } from '../../pieces';
import { ConvertToGraduateButton } from './ConvertToGraduateButton';
import { DebugFlagSelector } from './DebugFlagSelector';
import { RecordFields } from './RecordFields';

const FAKE_DOOR_VARIANTS = [
  { key: 'version-a', label: 'Version A' },
  { key: 'version-b', label: 'Version B' },
  { key: 'version-c', label: 'Version C' },
  { key: 'off', label: 'Off (default)' },
];

function readClaims(accessToken: string | null) {
  try {
    return accessToken ? getAccessTokenClaims(accessToken) : null;
  } catch {
    return null; // no readable token
  }
}

/** What the app knows of the member. The tokens themselves stay where they are. */
export function AccountSection() {
  const { data: account } = useGetMemberAccount();
  const user = useAuth0Store((state) => state.user);
  const accessToken = useAuth0Store((state) => state.accessToken);
  return (
    <>
      <DebugTitle>Account</DebugTitle>
      <RecordFields name="Member data" source="/account/member-data" record={account} />
      <RecordFields name="Auth0 Id Token" record={user} />
      <RecordFields name="Auth0 Access Token" record={readClaims(accessToken)} />
      <DebugFlagSelector
        flagKey="nexalume-fake-door-v2"
        label="Fake Door Graduate Flow With Variants"
        variants={FAKE_DOOR_VARIANTS}
        onVariantChange={() => router.dismissTo('/(onboarding)/graduate-flow')}
      />
      <ConvertToGraduateButton />
    </>
  );
}
