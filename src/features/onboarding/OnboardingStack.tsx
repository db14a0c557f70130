import { Stack } from 'expo-router';

import { useTranslation } from '@/locales';
import { AreaStack, useGetScreenOptions } from '@/navigation';

/** Everything that comes before the app, or stops it. */
export function OnboardingStack() {
  const { t } = useTranslation();
  const { visibleHeaderScreenOptions } = useGetScreenOptions();
  // Without the latter, Android draws its own arrow, in the header's colour: nobody sees it, but it can be pressed.
  const headerWithoutBack = { ...visibleHeaderScreenOptions, headerLeft: () => null, headerBackVisible: false };
  return (
    // No anchor here: the landing screen signs out whoever is signed in, so it must never lie beneath another by itself.
    <AreaStack background="secondary">
      <Stack.Screen name="landing" />
      <Stack.Screen name="login" options={headerWithoutBack} />
      <Stack.Screen name="verify" options={headerWithoutBack} />
      <Stack.Screen
        name="support"
        options={{ ...visibleHeaderScreenOptions, title: t('AccountTerms.AccountHelpTabButton') }}
      />
    </AreaStack>
  );
}
