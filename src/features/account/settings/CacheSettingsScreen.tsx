import { ScrollView } from 'react-native';

import { Box, Button, Text, theme } from '@/design-system';
import { Icons } from '@/design-system/icons';
import { useTranslation } from '@/locales';
import { forgetAnswers } from '@/network';

export function CacheSettingsScreen() {
  const { t } = useTranslation();
  return (
    <ScrollView>
      <Box variant="constrainMaxWidth" paddingVertical="s6">
        <Box gap="s4" padding="s4" borderRadius={16} backgroundColor="background_secondary">
          <Box flexDirection="row" alignItems="center" gap="s2">
            <Icons.BrushIcon color={theme.colors.black} width={24} height={24} />
            <Text variant="body_medium_menu" flex={1} accessibilityRole="header">
              {t('AppTerms.ClearCacheHeading')}
            </Text>
          </Box>
          <Text variant="body">{t('AppTerms.ClearCacheDescription')}</Text>
          <Button variant="secondary_filled" alignSelf="flex-start" paddingHorizontal="s6" onPress={forgetAnswers}>
            <Text variant="body_semibold" color="white">
              {t('AppTerms.ClearCacheAction')}
            </Text>
          </Button>
        </Box>
      </Box>
    </ScrollView>
  );
}
