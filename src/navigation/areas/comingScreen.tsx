import { router, useLocalSearchParams } from 'expo-router';

import { Box, Button, Text } from '@/design-system';
import { type TextKey, useTranslation } from '@/locales';
import { useGoHome } from '../goHome';

/** Holds the place of a screen that isn't built yet: its title, and a way on. */
export function comingScreen(title: TextKey) {
  return function ComingScreen() {
    const { t } = useTranslation();
    const goHome = useGoHome();
    const { returnHref, title: ownTitle } = useLocalSearchParams<{ returnHref?: string; title?: string }>();
    return (
      <Box
        flex={1}
        alignItems="center"
        justifyContent="center"
        gap="s5"
        padding="s5"
        backgroundColor="background_default"
      >
        <Text variant="headline">{ownTitle || t(title)}</Text>
        <Button
          variant="secondary_filled"
          paddingHorizontal="s8"
          onPress={() => (returnHref ? router.dismissTo(returnHref) : goHome())}
        >
          {t('ActionTerms.Back')}
        </Button>
      </Box>
    );
  };
}
