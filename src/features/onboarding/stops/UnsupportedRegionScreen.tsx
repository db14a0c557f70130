import { router } from 'expo-router';
import { SafeAreaView } from 'react-native-safe-area-context';

import { WEB_BASE_URL } from '@/config';
import { Box, Button, CentredPage, Text } from '@/design-system';
import { useIsSignedIn } from '@/identity';
import { openOutside } from '@/links';
import { useTranslation } from '@/locales';
import { useSignOut, useSupportedRegion } from '@/member';
import { DismissToRedirect } from '@/navigation';

import { useGetRegion } from './useGetRegion';

const NEXT_STEPS = [
  'AppTerms.UnsupportedRegionNextStepsPointOne',
  'AppTerms.UnsupportedRegionNextStepsPointTwo',
  'AppTerms.UnsupportedRegionNextStepsPointThree',
] as const;

/** Stops members from regions that have the web site but not the app. */
export function UnsupportedRegionScreen() {
  const { t } = useTranslation();
  const signOut = useSignOut();
  const isSignedIn = useIsSignedIn();
  const isSupported = useSupportedRegion();
  const { data: region } = useGetRegion();

  if (isSupported) return <DismissToRedirect href="/(main)/(tabs)" />;
  const website = region ? `${WEB_BASE_URL}/${region.code}/${region.defaultCultureCode}` : WEB_BASE_URL;

  return (
    <SafeAreaView style={{ flex: 1 }}>
      <CentredPage gap="s8" padding="s6">
        <Box gap="s3">
          <Text variant="heavy" textAlign="center" accessibilityRole="header">
            {t('AppTerms.UnsupportedRegionTitle')}
          </Text>
          <Text variant="body" textAlign="center">
            {t('AppTerms.UnsupportedRegionSubtitle')}
          </Text>
        </Box>
        <Box gap="s2">
          <Text variant="body_semibold">{t('AppTerms.UnsupportedRegionNextStepsHeading')}</Text>
          {NEXT_STEPS.map((step) => (
            <Text key={step} variant="body">
              {`• ${t(step)}`}
            </Text>
          ))}
        </Box>
        <Box gap="s3">
          <Button variant="secondary_filled" minHeight={48} onPress={() => openOutside(website)}>
            {t('AppTerms.VisitWebsite')}
          </Button>
          {isSignedIn && (
            <Button variant="secondary" minHeight={48} onPress={() => void signOut()}>
              <Text variant="button_medium">{t('ActionTerms.LogOut')}</Text>
            </Button>
          )}
          <Button variant="text" minHeight={40} onPress={() => router.push('/support')}>
            <Text variant="button_medium" textDecorationLine="underline">
              {t('Terms.Support')}
            </Text>
          </Button>
        </Box>
      </CentredPage>
    </SafeAreaView>
  );
}
