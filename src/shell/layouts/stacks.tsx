import { Stack } from 'expo-router';

import { useTheme } from '@/design-system';
import { useAuth0Store } from '@/identity';
import { useTranslation } from '@/locales';
import { useGetScreenOptions } from '@/navigation';

import { AreaStack } from './AreaStack';
import { headerOfLink, textParam, toldApartBy } from './linkParams';

// Stacks of areas whose screens are still to come. Each moves into its feature together with them.

export const SearchStack = () => <AreaStack />;
export const SavedStack = () => <AreaStack background="secondary" />;
export const ChatStack = () => <AreaStack hasHeader background="secondary" options={{ title: 'Chat Screen' }} />;
export const DebugStack = () => <AreaStack hasHeader background="secondary" options={{ title: 'Debug Screen' }} />;
export const GamesStack = () => <AreaStack hasHeader background="default" options={{ animation: 'none' }} />;
export const GiveawayStack = () => <AreaStack options={{ contentStyle: { backgroundColor: 'transparent' } }} />;
export const PdfStack = () => <AreaStack hasHeader background="default" />;
export const WalletStack = () => <AreaStack options={{ animation: 'none' }} />;

export const WebViewStack = () => (
  <AreaStack hasHeader background="default">
    <Stack.Screen name="[route]" options={headerOfLink} />
  </AreaStack>
);

export const CampaignStack = () => (
  <AreaStack hasHeader background="default">
    <Stack.Screen name="[name]" options={headerOfLink} />
  </AreaStack>
);

/** Categories, lists and personalised lists. */
export const ListStack = () => (
  <AreaStack hasHeader background="secondary">
    <Stack.Screen name="[id]" dangerouslySingular={toldApartBy('id')} />
  </AreaStack>
);

export function LeaderboardStack() {
  const { generateVisibleHeaderScreenOptions } = useGetScreenOptions();
  return (
    <AreaStack background="default">
      <Stack.Screen
        name="[id]"
        dangerouslySingular={toldApartBy('id')}
        options={({ route: { params } }) => ({
          ...generateVisibleHeaderScreenOptions({ backgroundColor: textParam(params, 'backgroundColor') }),
          title: textParam(params, 'title') ?? '',
        })}
      />
    </AreaStack>
  );
}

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
  const isSignedIn = useAuth0Store((state) => Boolean(state.quorvex_id));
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
