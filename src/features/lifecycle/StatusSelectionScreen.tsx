import { router } from 'expo-router';
import { ScrollView, useWindowDimensions } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { Box, Button, Text, useFontScale } from '@/design-system';
import { useTranslation } from '@/locales';
import { FormSheet, goBackOrHome } from '@/navigation';
import { track } from '@/reporting';

const trackPress = (contentName: string) =>
  void track('basic content interaction', { contentName, contentType: 'button', linkDestination: '' });

function handleReverifyAsStudent() {
  goBackOrHome(); // so that the way back from there doesn't lead to this sheet
  trackPress('reverify now');
  router.push({ pathname: '/verify', params: { action: 'reverify' } });
}

function stayAsGraduate() {
  trackPress('stay as graduate');
  goBackOrHome();
}

/** Of the sheet's content, in letters of the usual size. */
const CONTENT_HEIGHT = 212;

/** Share of the screen: a quarter, or more where both buttons need it. */
export function useStatusSelectionHeight() {
  const { height } = useWindowDimensions();
  const { bottom } = useSafeAreaInsets();
  return Math.min(Math.max(0.25, (CONTENT_HEIGHT * useFontScale() + bottom) / height), 1);
}

/** Lets a graduate, or a student who is about to become one, choose again. */
export function StatusSelectionScreen() {
  const { t } = useTranslation();
  return (
    <FormSheet height={useStatusSelectionHeight()}>
      <ScrollView contentContainerStyle={{ flexGrow: 1 }}>
        <Box paddingHorizontal="s6" paddingBottom="s4">
          <Box
            width={36}
            height={5}
            borderRadius={5}
            alignSelf="center"
            marginTop="s2"
            marginBottom="s4"
            backgroundColor="silver_main"
          />
          <Text variant="headline" color="silver_dark" marginBottom="s6" accessibilityRole="header">
            {t('AccountTerms.AccountChangeStatusActionCTA')}
          </Text>
          <Button variant="primary" marginBottom="s2" onPress={handleReverifyAsStudent}>
            <Text variant="button_medium" color="white" textAlign="center">
              {t('AccountTerms.AccountReverifyAsStudentCTA')}
            </Text>
          </Button>
          <Button variant="secondary" minHeight={48} borderWidth={2} onPress={stayAsGraduate}>
            <Text variant="button_medium" textAlign="center">
              {t('AccountTerms.AccountStayAsGraduateCTA')}
            </Text>
          </Button>
        </Box>
      </ScrollView>
    </FormSheet>
  );
}
