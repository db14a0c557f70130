import { Image } from 'expo-image';
import { LinearGradient } from 'expo-linear-gradient';
import { router } from 'expo-router';
import { useEffect } from 'react';
import { useWindowDimensions } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';

import { Box, Button, silent, theme } from '@/design-system';
import { Icons } from '@/design-system/icons';
import { useTranslation } from '@/locales';
import { useAuth, useOnboardingStore } from '@/member';
import { track } from '@/reporting';

import { TextCarousel } from './TextCarousel';
import { useAnonymizeUser } from './useAnonymizeUser';

const { accent_primary, success, black } = theme.colors;
const WIDEST_COLUMN = 540;

function leave(contentName: string) {
  void track('basic content interaction', { contentName, contentType: 'button', linkDestination: '' });
  useOnboardingStore.getState().setLandingScreenActioned();
  router.dismissTo('/');
}

/** The first thing that anybody sees of the app. */
export function LandingScreen() {
  const { t } = useTranslation();
  const { height } = useWindowDimensions();
  const { login, silentLogout } = useAuth();
  useAnonymizeUser();
  useEffect(() => void silentLogout(), [silentLogout]);

  function startSaving() {
    leave('start saving');
    // Over the home tab: this screen signs out whoever comes back to it.
    login('/');
  }

  return (
    <LinearGradient colors={[accent_primary, success]} style={{ flex: 1 }}>
      <SafeAreaView style={{ flex: 1, justifyContent: 'space-between' }}>
        <Box alignItems="center" paddingTop="s4" flexShrink={1}>
          <Box
            accessible
            accessibilityRole="image"
            accessibilityLabel={t('Terms.Quorvex')}
            accessibilityHint="Quorvex logo"
            flexShrink={0}
          >
            <Icons.QuorvexLogo color={black} />
          </Box>
          <Box
            width="100%"
            flexShrink={1}
            marginTop={height < 700 ? 's6' : 's13'}
            paddingTop={height > 800 ? 's13' : 's0'}
          >
            <Image
              {...silent}
              source={require('../../../../assets/landing-brands-gradient.webp')}
              contentFit="cover" // wide windows show more of its brands
              style={{ width: '100%', aspectRatio: 1.75, flexShrink: 1 }}
            />
          </Box>
        </Box>
        <Box alignSelf="center" width="100%" maxWidth={WIDEST_COLUMN} paddingHorizontal="s5" paddingBottom="s4">
          <Box marginBottom={height < 700 ? 's2' : 's11'}>
            <TextCarousel
              data={[
                t('ContentTerms.LandingPageTagLineTwo'),
                t('ContentTerms.LandingPageTagLineThree'),
                t('ContentTerms.LandingPageTagLineFour'),
              ]}
            />
          </Box>
          <Button variant="primary" testID="start-saving-button" onPress={startSaving}>
            {t('AccountTerms.JoinCardJoinButton')}
          </Button>
          <Button variant="text" marginTop="s2" testID="explore-button" onPress={() => leave('explore')}>
            {t('NavigationTerms.Explore')}
          </Button>
        </Box>
      </SafeAreaView>
    </LinearGradient>
  );
}
