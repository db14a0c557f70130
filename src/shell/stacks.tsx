import { Stack } from 'expo-router';

import { useTheme } from '@/design-system';
import { useAuth0Store } from '@/identity';
import { fromRouteParam } from '@/links';
import { useTranslation } from '@/locales';
import { useGetScreenOptions } from '@/navigation';

type Params = Readonly<Record<string, unknown>> | undefined;

const textParam = (params: unknown, name: string) => {
  const value = (params as Params)?.[name];
  return typeof value === 'string' ? fromRouteParam(value) : undefined;
};

const HIDDEN = { headerShown: false } as const;

/** Opens another screen for another value of the parameters, and the same one again for the same. */
const toldApartBy =
  (...names: string[]) =>
  (_: string, params: unknown) =>
    names.map((name) => textParam(params, name) ?? '').join('-');

/** Header with the title and the colour that the link to the screen names. */
function useNamedHeader() {
  const { visibleHeaderScreenOptions } = useGetScreenOptions();
  return ({ route }: { route: { params?: object } }) => {
    const colour = textParam(route.params, 'color');
    return {
      ...visibleHeaderScreenOptions,
      title: textParam(route.params, 'title') ?? '',
      ...(colour && { headerTintColor: colour, headerStyle: { backgroundColor: colour } }),
    };
  };
}

export function AccountStack() {
  const { colors } = useTheme();
  const { secondaryBackground } = useGetScreenOptions();
  const isSignedIn = useAuth0Store((state) => Boolean(state.quorvex_id));
  const background = isSignedIn
    ? secondaryBackground
    : { contentStyle: { backgroundColor: colors.brand_spring_green } };
  return <Stack screenOptions={{ ...HIDDEN, ...background }} />;
}

export function LegalStack() {
  const { t } = useTranslation();
  const { defaultBackground, visibleHeaderScreenOptions } = useGetScreenOptions();
  return (
    <Stack screenOptions={{ ...defaultBackground, ...visibleHeaderScreenOptions }}>
      <Stack.Screen name="index" options={{ title: t('AccountMarkupTerms.Legend_Legal') }} />
    </Stack>
  );
}

export function SettingsStack() {
  const { t } = useTranslation();
  const { defaultBackground, visibleHeaderScreenOptions } = useGetScreenOptions();
  return (
    <Stack screenOptions={{ ...defaultBackground, ...visibleHeaderScreenOptions }}>
      <Stack.Screen name="index" options={{ title: t('Terms.Settings') }} />
      <Stack.Screen
        name="communication-preferences"
        options={{ title: t('AccountTerms.AccountCommunicationPreferencesTabButton') }}
      />
      <Stack.Screen name="cache" options={{ title: 'Clear app cache' }} />
    </Stack>
  );
}

export function PdfStack() {
  const { defaultBackground, visibleHeaderScreenOptions } = useGetScreenOptions();
  return (
    <Stack screenOptions={{ ...HIDDEN, ...defaultBackground }}>
      <Stack.Screen name="[route]" options={visibleHeaderScreenOptions} />
    </Stack>
  );
}

export function SavedStack() {
  const { secondaryBackground } = useGetScreenOptions();
  return <Stack screenOptions={{ ...HIDDEN, ...secondaryBackground }} />;
}

export const SearchStack = () => <Stack screenOptions={HIDDEN} />;

export const WalletStack = () => <Stack screenOptions={{ ...HIDDEN, animation: 'none' }} />;

export function CampaignStack() {
  const { defaultBackground } = useGetScreenOptions();
  return (
    <Stack screenOptions={{ ...HIDDEN, ...defaultBackground }}>
      <Stack.Screen name="[name]" options={useNamedHeader()} />
    </Stack>
  );
}

/** Categories, lists and personalised lists. */
export function ListStack() {
  const { secondaryBackground, visibleHeaderScreenOptions } = useGetScreenOptions();
  return (
    <Stack screenOptions={{ ...secondaryBackground, ...visibleHeaderScreenOptions }}>
      <Stack.Screen name="[id]" dangerouslySingular={toldApartBy('id')} />
    </Stack>
  );
}

export function ChatStack() {
  const { secondaryBackground, visibleHeaderScreenOptions } = useGetScreenOptions();
  return <Stack screenOptions={{ ...secondaryBackground, ...visibleHeaderScreenOptions, title: 'Chat Screen' }} />;
}

export function DebugStack() {
  const { secondaryBackground, visibleHeaderScreenOptions } = useGetScreenOptions();
  return <Stack screenOptions={{ ...secondaryBackground, ...visibleHeaderScreenOptions, title: 'Debug Screen' }} />;
}

export function GamesStack() {
  const { defaultBackground, visibleHeaderScreenOptions } = useGetScreenOptions();
  return (
    <Stack screenOptions={{ ...HIDDEN, ...defaultBackground }}>
      <Stack.Screen name="index" options={{ ...visibleHeaderScreenOptions, animation: 'none' }} />
    </Stack>
  );
}

export const GiveawayStack = () => (
  <Stack screenOptions={{ ...HIDDEN, contentStyle: { backgroundColor: 'transparent' } }} />
);

export function LeaderboardStack() {
  const { defaultBackground, generateVisibleHeaderScreenOptions } = useGetScreenOptions();
  return (
    <Stack screenOptions={{ ...HIDDEN, ...defaultBackground }}>
      <Stack.Screen
        name="[id]"
        dangerouslySingular={toldApartBy('id')}
        options={({ route }) => ({
          ...generateVisibleHeaderScreenOptions({ backgroundColor: textParam(route.params, 'backgroundColor') }),
          title: textParam(route.params, 'title') ?? '',
        })}
      />
    </Stack>
  );
}

export const CollectionStack = () => (
  <Stack screenOptions={HIDDEN}>
    <Stack.Screen name="[collection]" dangerouslySingular={toldApartBy('collection')} />
  </Stack>
);

export function SelfHostedStack() {
  const { secondaryBackground, visibleHeaderScreenOptions } = useGetScreenOptions();
  return (
    <Stack screenOptions={{ ...secondaryBackground, ...visibleHeaderScreenOptions }}>
      <Stack.Screen name="[slug]" dangerouslySingular={toldApartBy('collection', 'slug')} />
    </Stack>
  );
}

export function WebViewStack() {
  const { defaultBackground } = useGetScreenOptions();
  return (
    <Stack screenOptions={{ ...HIDDEN, ...defaultBackground }}>
      <Stack.Screen name="[route]" options={useNamedHeader()} />
    </Stack>
  );
}

export function OnboardingStack() {
  const { t } = useTranslation();
  const { secondaryBackground, visibleHeaderScreenOptions } = useGetScreenOptions();
  const headerWithoutBack = { ...visibleHeaderScreenOptions, headerLeft: () => null };
  return (
    // The landing screen signs the member out: it may lie first, but never beneath another screen by an anchor.
    <Stack initialRouteName="landing" screenOptions={{ ...HIDDEN, ...secondaryBackground }}>
      <Stack.Screen name="landing" />
      <Stack.Screen name="login" options={headerWithoutBack} />
      <Stack.Screen name="verify" options={headerWithoutBack} />
      <Stack.Screen name="logout" />
      <Stack.Screen name="forced-update" />
      <Stack.Screen name="unsupported-region" />
      <Stack.Screen
        name="support"
        options={{ ...visibleHeaderScreenOptions, title: t('AccountTerms.AccountHelpTabButton') }}
      />
      <Stack.Screen name="onboarding-journey" />
      <Stack.Screen name="graduate-flow" />
    </Stack>
  );
}
