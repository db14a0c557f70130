import { Stack } from 'expo-router';

import { AreaStack, toldApartBy, useHeaderOfLink } from '@/navigation';

// Stacks of areas whose screens are still to come. Each moves into its feature together with them.

export const DebugStack = () => <AreaStack hasHeader background="secondary" options={{ title: 'Debug Screen' }} />;
export const GamesStack = () => <AreaStack hasHeader background="default" options={{ animation: 'none' }} />;
export const GiveawayStack = () => <AreaStack options={{ contentStyle: { backgroundColor: 'transparent' } }} />;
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
