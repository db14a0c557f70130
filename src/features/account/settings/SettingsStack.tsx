import { Stack } from 'expo-router';

import { useTranslation } from '@/locales';
import { AreaStack } from '@/navigation';

export function SettingsStack() {
  const { t } = useTranslation();
  const preferences = t('AccountTerms.AccountCommunicationPreferencesTabButton');
  return (
    <AreaStack hasHeader background="default">
      <Stack.Screen name="index" options={{ title: t('Terms.Settings') }} />
      <Stack.Screen name="communication-preferences" options={{ title: preferences }} />
      <Stack.Screen name="cache" options={{ title: t('AppTerms.ClearCacheHeading') }} />
    </AreaStack>
  );
}
