import { LinearGradient } from 'expo-linear-gradient';
import { RefreshControl, ScrollView } from 'react-native';

import { readableVersion } from '@/config';
import { Box, Button, SectionBackground, Spinner, Text, UnreachableNotice, theme, useInsets } from '@/design-system';
import { useIsSignedIn } from '@/identity';
import { useTranslation } from '@/locales';
import { type MemberAccount, checkAccount, useAccountCheck, useAuth, useGetMemberAccount, useSignOut } from '@/member';
import { segment, track } from '@/reporting';

import { Menu } from './menu/Menu';
import { useAccountMenuItems } from './menu/useAccountMenuItems';
import { JoinCard } from './top/JoinCard';
import { MemberSection } from './top/MemberSection';
import { usePullToRefresh } from './usePullToRefresh';
import { useVersionAlert } from './useVersionAlert';

const { colors } = theme;

/** Room for the card and its prompts while it's unknown whose they are. */
const WAITING_HEIGHT = 360;

const button = (contentName: string, linkDestination: string) =>
  void track('basic content interaction', { contentName, contentType: 'button', linkDestination });

interface TopSectionProps {
  account: MemberAccount | undefined;
  isVisitor: boolean;
}

function TopSection({ account, isVisitor }: TopSectionProps) {
  const accountCheck = useAccountCheck();
  const { login } = useAuth();
  const { top } = useInsets();

  if (isVisitor) {
    const join = () => {
      button('start saving', '/login');
      login('/(main)/(tabs)/my-quorvex');
    };
    return (
      <Box marginHorizontal="s8" marginBottom="s8" paddingTop="s4" style={{ marginTop: top }}>
        <JoinCard onPress={join} />
      </Box>
    );
  }
  if (account) return <MemberSection account={account} />;
  return (
    <Box alignItems="center" justifyContent="center" padding="s8" minHeight={WAITING_HEIGHT} style={{ marginTop: top }}>
      {accountCheck === 'waiting' ? <Spinner /> : <UnreachableNotice onRetry={checkAccount} />}
    </Box>
  );
}

function SignOut() {
  const { t } = useTranslation();
  const signOut = useSignOut();

  async function leave() {
    const traits = segment.memberTraits();
    button('log-out', '');
    if (await signOut()) void track('Logged Out', traits);
  }

  return (
    <Button variant="secondary" borderColor="primary_main" onPress={() => void leave()}>
      <Text variant="body_medium" color="primary_main">
        {t('ActionTerms.LogOut')}
      </Text>
    </Button>
  );
}

/** Who the member is, and what they can do about it. */
export function MyQuorvexScreen() {
  const { t } = useTranslation();
  const { top } = useInsets();
  const isSignedIn = useIsSignedIn();
  const { data: account, isRefetching, refetch } = useGetMemberAccount();
  const accountMenuItems = useAccountMenuItems({ isVerified: account?.state === 'Verified' });
  const isRefreshing = usePullToRefresh(isRefetching);
  const showVersion = useVersionAlert();
  // Nobody is taken for a visitor because the network is gone.
  const isVisitor = account ? account.state === 'Anon' : !isSignedIn;
  const topColour = isVisitor ? 'brand_spring_green' : 'background_secondary';

  return (
    <LinearGradient
      // The end of a pulled page and its beginning go on in their own colours.
      colors={[colors[topColour], colors[topColour], colors.background_default, colors.background_default]}
      locations={[0, 0.4, 0.4, 1]}
      style={{ flex: 1 }}
    >
      <ScrollView
        key={isSignedIn ? 'member' : 'visitor'} // another page, which begins at its top
        contentContainerStyle={{ flexGrow: 1, paddingBottom: theme.spacing.s8 }}
        refreshControl={
          <RefreshControl
            refreshing={isRefreshing}
            onRefresh={() => void (account ? refetch() : checkAccount())}
            progressViewOffset={Math.max(0, top)}
          />
        }
      >
        <SectionBackground
          backgroundColor={topColour}
          trailingArcBackgroundColor="background_default"
          constrainContentMaxWidth={false}
        >
          <TopSection account={account} isVisitor={isVisitor} />
        </SectionBackground>
        <Box variant="constrainMaxWidth" flex={1} paddingTop="s6" backgroundColor="background_default">
          <Menu items={accountMenuItems} />
          <Button onPress={showVersion} marginVertical="s6">
            <Text variant="body" textAlign="center">{`${t('AppTerms.AppVersionTitle')} ${readableVersion}`}</Text>
          </Button>
          <Box marginHorizontal="s13" marginBottom="s13">
            {isSignedIn && <SignOut />}
          </Box>
        </Box>
      </ScrollView>
    </LinearGradient>
  );
}
