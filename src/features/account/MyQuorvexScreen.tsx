import { LinearGradient } from 'expo-linear-gradient';
import { router, useFocusEffect } from 'expo-router';
import { useCallback, useState } from 'react';
import { RefreshControl, ScrollView } from 'react-native';

import { readableVersion } from '@/config';
import { Box, Button, SectionBackground, Spinner, Text, theme, useInsets } from '@/design-system';
import { IdCard } from '@/features/id-card';
import { useIsSignedIn } from '@/identity';
import { useTranslation } from '@/locales';
import {
  type MemberAccount,
  useAuth,
  useFlag,
  useGetMemberAccount,
  useMemberScopedGraduatedModalStore,
} from '@/member';
import { track } from '@/reporting';

import { Menu } from './menu/Menu';
import { useAccountMenuItems } from './menu/useAccountMenuItems';
import { ExpiringSoonText } from './status/ExpiringSoonText';
import { KeepSavingPostStudyButton } from './status/KeepSavingPostStudyButton';
import { ReverifyButton } from './status/ReverifyButton';
import type { StatusAction } from './status/statusAction';
import { HaloBanner } from './top/HaloBanner';
import { JoinCard } from './top/JoinCard';
import { usePullToRefresh } from './usePullToRefresh';
import { useVersionAlert } from './useVersionAlert';

const { colors } = theme;

/** Room for the card and its prompts while it's unknown whose they are. */
const WAITING_HEIGHT = 360;

const button = (contentName: string, linkDestination: string) =>
  void track('basic content interaction', { contentName, contentType: 'button', linkDestination });

function changeStatus(action: StatusAction) {
  if (action === 'grad-flow') {
    router.push('/status-selection');
    return;
  }
  void track('content interaction', {
    eventCategory: 'reverification',
    contentName: action === 'verify' ? 'verify now' : 'reverify now',
    contentType: 'button',
    linkDestination: '',
    placement: action === 'verify' ? 'id' : 'id-alert',
    shoppable: 'non-shoppable',
  });
  router.push({ pathname: '/verify', params: { action } });
}

function browse() {
  void track('content interaction', {
    contentName: 'Browse Student Deals',
    contentType: 'button',
    linkDestination: '/search',
    placement: 'id-card',
    shoppable: 'non-shoppable',
  });
  router.push('/search');
}

/** True from the first time on that a member looks at the screen: the card then shows that it moves. */
function useHasBeenSeen() {
  const isSignedIn = useIsSignedIn();
  const [hasBeenSeen, setHasBeenSeen] = useState(false);
  useFocusEffect(
    useCallback(() => {
      if (isSignedIn) setHasBeenSeen(true);
    }, [isSignedIn]),
  );
  return isSignedIn && hasBeenSeen;
}

function MemberSection({ account }: { account: MemberAccount }) {
  const { a0User } = useAuth();
  const isFlipOn = useFlag('id-card-flip', false);
  const willBecomeGraduate = useMemberScopedGraduatedModalStore((state) => state.expiryAlertsDisabled);
  const hasBeenSeen = useHasBeenSeen();
  const { state, isGraduate = false } = account;
  return (
    <>
      <Box width="100%" maxWidth={500} alignSelf="center" marginBottom="-s16">
        <IdCard
          name={account.name || a0User?.name || ''}
          state={state}
          avatar={account.photoIsSet ? account.photoUrl : undefined}
          institution={account.institution ?? ''}
          expires={account.expires ?? ''}
          isGraduate={isGraduate}
          enableCardFlip={isFlipOn}
          enableIntroWiggle={hasBeenSeen}
        />
      </Box>
      <Box paddingHorizontal="s4" marginHorizontal="s8">
        <ExpiringSoonText expiry={account.expires ?? ''} />
        <Box marginBottom="s4">
          <ReverifyButton
            state={state}
            isGraduate={isGraduate}
            willBecomeGraduate={willBecomeGraduate}
            onPress={changeStatus}
          />
          <KeepSavingPostStudyButton />
        </Box>
        <HaloBanner onPress={browse} />
      </Box>
    </>
  );
}

/** Whose account it is: nobody is taken for a visitor because the network is gone. */
function TopSection({ account, isLoading }: { account: MemberAccount | undefined; isLoading: boolean }) {
  const { t } = useTranslation();
  const { login } = useAuth();
  const isSignedIn = useIsSignedIn();
  const { top } = useInsets();

  if (account ? account.state === 'Anon' : !isSignedIn) {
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
      {isLoading ? (
        <Spinner />
      ) : (
        <Text variant="body_medium" textAlign="center" accessibilityLiveRegion="polite">
          {t('ErrorTerms.SomethingWentWrong')}
        </Text>
      )}
    </Box>
  );
}

function SignOut() {
  const { t } = useTranslation();
  const { logout } = useAuth();

  async function signOut() {
    button('log-out', '');
    if (await logout()) void track('Logged Out', {});
  }

  return (
    <Button variant="secondary" borderColor="primary_main" onPress={() => void signOut()}>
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
  const { data: account, isFetching, isRefetching, refetch } = useGetMemberAccount();
  const items = useAccountMenuItems({ isVerified: account?.state === 'Verified' });
  const isRefreshing = usePullToRefresh(isRefetching);
  const showVersion = useVersionAlert();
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
        contentContainerStyle={{ flexGrow: 1, paddingBottom: theme.spacing.s8 }}
        refreshControl={
          <RefreshControl
            refreshing={isRefreshing}
            onRefresh={() => void refetch()}
            progressViewOffset={Math.max(0, top)}
          />
        }
      >
        <SectionBackground
          backgroundColor={topColour}
          trailingArcBackgroundColor="background_default"
          constrainContentMaxWidth={false}
        >
          <TopSection account={account} isLoading={isFetching} />
        </SectionBackground>
        <Box variant="constrainMaxWidth" flex={1} paddingTop="s6" backgroundColor="background_default">
          <Menu items={items} />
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
