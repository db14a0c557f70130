import type { PropsWithChildren } from 'react';
import { ScrollView } from 'react-native';

import { Box, Text } from '@/design-system';
import { useAuthStore, useGetMemberAccount } from '@/member';

import type { DiagnosticsData } from './context';
import { ShareButton } from './ShareButton';

export const InfoCard = ({ title, children }: PropsWithChildren<{ title: string }>) => (
  <Box padding="s4" gap="s3" borderRadius={16} backgroundColor="white">
    <Text variant="body_semibold" accessibilityRole="header">
      {title}
    </Text>
    <Box>{children}</Box>
  </Box>
);

interface RowProps {
  label: string;
  value?: string | null;
  isLast?: boolean;
}

export const Row = ({ label, value, isLast = false }: RowProps) => (
  <Box
    flexDirection="row"
    justifyContent="space-between"
    gap="s4"
    paddingBottom={isLast ? 's0' : 's3'}
    marginBottom={isLast ? 's0' : 's3'}
    borderBottomWidth={isLast ? 0 : 1}
    borderColor="background_light"
  >
    <Text variant="body" color="slate_grey">
      {label}
    </Text>
    <Text variant="body" flexShrink={1} textAlign="right" numberOfLines={2} adjustsFontSizeToFit selectable>
      {value || '-'}
    </Text>
  </Box>
);

function useMemberSentence() {
  const { data: account } = useGetMemberAccount();
  const { userRegion, userMemberTargets } = useAuthStore();
  if (!account) return `You are in ${userRegion}.`;
  if (account.state === 'Anon') return `You are an anonymous user in ${userRegion}.`;
  const status = account.state === 'Verified' ? 'a verified' : 'an unverified';
  return `You are ${status} ${userMemberTargets} member in ${userRegion}.`;
}

/** The reasons for a card, and last of all who is looking at it. */
export function BulletPoints({ points }: { points: string[] }) {
  const memberSentence = useMemberSentence();
  return (
    <Box gap="s2">
      {[...points, memberSentence].map((point) => (
        <Box key={point} flexDirection="row" gap="s2">
          <Text variant="body" color="slate_grey">
            •
          </Text>
          <Text variant="body" flex={1}>
            {point}
          </Text>
        </Box>
      ))}
    </Box>
  );
}

type SheetProps = PropsWithChildren<{ subtitle: string; data: DiagnosticsData }>;

export const ContentInfoSheet = ({ subtitle, data, children }: SheetProps) => (
  <Box flex={1} backgroundColor="background_secondary">
    <Box padding="s6" paddingBottom="s4">
      <Text variant="headline" accessibilityRole="header">
        Content details
      </Text>
      <Text variant="body_secondary">{subtitle}</Text>
    </Box>
    <ScrollView>
      <Box gap="s4" paddingHorizontal="s4" paddingBottom="s8">
        {children}
        <InfoCard title="Something not right?">
          <Text variant="body" marginBottom="s4">
            Share a digest of this information when reporting your issue
          </Text>
          <ShareButton data={data} />
        </InfoCard>
      </Box>
    </ScrollView>
  </Box>
);
