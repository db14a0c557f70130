import { Stack } from 'expo-router';

import { useTheme } from '@/design-system';
import { useIsSignedIn } from '@/identity';
import { useTranslation } from '@/locales';
import { AreaStack, toldApartBy, useHeaderOfLink } from '@/navigation';

// Stacks of areas whose screens are still to come. Each moves into its feature together with them.

export const SearchStack = () => <AreaStack />;
export const SavedStack = () => <AreaStack background="secondary" />;
export const ChatStack = () => <AreaStack hasHeader background="secondary" options={{ title: 'Chat Screen' }} />;
export const DebugStack = () => <AreaStack hasHeader background="secondary" options={{ title: 'Debug Screen' }} />;
export const GamesStack = () => <AreaStack hasHeader background="default" options={{ animation: 'none' }} />;
export const GiveawayStack = () => <AreaStack options={{ contentStyle: { backgroundColor: 'transparent' } }} />;
export const PdfStack = () => <AreaStack hasHeader background="default" />;
export const WalletStack = () => <AreaStack options={{ animation: 'none' }} />;

export const CampaignStack = () => (
  <AreaStack background="default">
    <Stack.Screen name="[name]" options={useHeaderOfLink()} />
  </AreaStack>
);

/** Categories, lists and personalised lists. */
export const ListStack = () => (
  <AreaStack hasHeader background="secondary">
    <Stack.Screen name="[id]" dangerouslySingular={toldApartBy('id')} />
  </AreaStack>
);

export const LeaderboardStack = () => (
  <AreaStack background="default">
    <Stack.Screen name="[id]" dangerouslySingular={toldApartBy('id')} options={useHeaderOfLink('backgroundColor')} />
  </AreaStack>
);

/** Collections of self-hosted pages, and the pages of one. */
export const CollectionStack = () => (
  <AreaStack>
    <Stack.Screen name="[collection]" dangerouslySingular={toldApartBy('collection')} />
  </AreaStack>
);

export const SelfHostedStack = () => (
  <AreaStack hasHeader background="secondary">
    <Stack.Screen name="[slug]" dangerouslySingular={toldApartBy('collection', 'slug')} />
  </AreaStack>
);

export function AccountStack() {
  const { colors } = useTheme();
  const isSignedIn = useIsSignedIn();
  const greenForVisitors = { contentStyle: { backgroundColor: colors.brand_spring_green } };
  return <AreaStack background="secondary" options={isSignedIn ? undefined : greenForVisitors} />;
}

export function LegalStack() {
  const { t } = useTranslation();
  return <AreaStack hasHeader background="default" options={{ title: t('AccountMarkupTerms.Legend_Legal') }} />;
}

export function SettingsStack() {
  const { t } = useTranslation();
  const preferences = t('AccountTerms.AccountCommunicationPreferencesTabButton');
  return (
    <AreaStack hasHeader background="default">
      <Stack.Screen name="index" options={{ title: t('Terms.Settings') }} />
      <Stack.Screen name="communication-preferences" options={{ title: preferences }} />
      <Stack.Screen name="cache" options={{ title: 'Clear app cache' }} />
    </AreaStack>
  );
}
