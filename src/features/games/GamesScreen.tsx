import { type Href, useFocusEffect, useLocalSearchParams } from 'expo-router';
import { useCallback, useEffect, useRef } from 'react';

import { GO_ON_WITHOUT_MS } from '@/config';
import { FullScreenError, FullScreenLoader, useIsOverdue } from '@/design-system';
import { useIsSignedIn } from '@/identity';
import { hrefToPath, hrefToTrackingString, isPathStep, toRouteParam } from '@/links';
import { useGetMemberAccount, useMemberScopedModalStore } from '@/member';
import { WebView, goBackOrHome } from '@/navigation';
import { track, usePrivacyStore } from '@/reporting';

import { gameAddress, gamePageOf } from './gameAddress';

const report = (eventName: 'Flow Started' | 'Flow Completed', campaignName: string, linkDestination: string) =>
  void track(eventName, {
    eventName,
    eventCategory: 'games',
    linkDestination,
    contentName: `Playable - ${campaignName}`,
  });

/** Back into the same game, once the member may play. */
const returnHrefOf = (campaignName: string, title = 'Game') =>
  hrefToPath({ pathname: '/games', params: { campaignName: toRouteParam(campaignName), title: toRouteParam(title) } });

interface Props {
  campaignName: string;
  title?: string;
}

function Game({ campaignName, title }: Props) {
  const isSignedIn = useIsSignedIn();
  const { data: account, isFetching } = useGetMemberAccount({ asksAnew: true });
  const isAllowed = usePrivacyStore((state) => state.consentStatuses.playable);
  const hasEnded = useRef(false);
  const isShownOut = useRef(false);

  useEffect(() => report('Flow Started', campaignName, gamePageOf(campaignName)), [campaignName]);

  // A member whose account can't be had isn't a visitor: asking them to sign in would sign them out.
  const state = isSignedIn ? account?.state : 'Anon';
  // Who has just proved their status comes back here before the account says so.
  const isAsking = isSignedIn && isFetching && state !== 'Verified';
  const isOverdue = useIsOverdue(isAsking, GO_ON_WITHOUT_MS.freshAccount);
  const isUncertain = isAsking && !isOverdue;

  // Only while in sight: something else may have opened above, and would be closed in place of the game.
  useFocusEffect(
    useCallback(() => {
      if (isUncertain || !state || state === 'Verified' || isShownOut.current) return;
      isShownOut.current = true;
      const { openModal } = useMemberScopedModalStore.getState();
      const returnHref = returnHrefOf(campaignName, title);
      if (state === 'Anon') openModal('sign-in', { returnHref, signInVariant: 'games' });
      else openModal(state === 'Expired' ? 'reverify' : 'verify', { returnHref });
      goBackOrHome();
    }, [campaignName, title, state, isUncertain]),
  );

  function complete(route?: Href) {
    if (!route || hasEnded.current) return;
    hasEnded.current = true;
    report('Flow Completed', campaignName, hrefToTrackingString(route));
  }

  if (!state && !isUncertain) return <FullScreenError />;
  if (state !== 'Verified') return <FullScreenLoader />;
  return (
    <WebView
      uri={gameAddress(campaignName, account, isAllowed)}
      title={title}
      quorvexUserAgent={false}
      onComplete={complete}
    />
  );
}

/** A web game of a campaign, for verified members. */
export function GamesScreen() {
  const { campaignName = '', title } = useLocalSearchParams<'/games'>();
  // The provider's front page would learn who the member is.
  return isPathStep(campaignName) ? <Game campaignName={campaignName} title={title} /> : <FullScreenError />;
}
