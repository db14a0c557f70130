import { useLocalSearchParams } from 'expo-router';
import { useEffect } from 'react';

import { PATIENCE_MS } from '@/config';
import {
  type GiveawayProps,
  isDrawDecided,
  isTrackableGiveaway,
  mapGiveawayAccessResultToGiveawayProps,
  useGiveawayAccess,
  useMemberScopedGiveawayEntryStore,
} from '@/data';
import { Box, FullScreenError, Spinner, theme, useAnnouncement, useIsOverdue } from '@/design-system';
import { goBackOrHome } from '@/navigation';
import { getScreenName, track, useAnalytics } from '@/reporting';
import { usePageReports } from '@/sections';

import { GiveawayAction } from './content/GiveawayAction';
import { GiveawayContent } from './content/GiveawayContent';
import { GiveawayHeader } from './content/GiveawayHeader';
import { ModalContainer } from './frame/ModalContainer';
import { AdditionalBenefitsContent } from './more/AdditionalBenefitsContent';
import type { ShownGiveaway } from './shownGiveaway';
import { useEnterGiveaway } from './useEnterGiveaway';

const useGiveawayScreenAnalytics = ({ giveawayId }: { giveawayId: string }) =>
  useAnalytics({
    dedupeKey: `giveaway-${giveawayId}`,
    screenName: getScreenName(`/giveaways/${giveawayId}`, { giveawayId }),
  });

function useViewReport(props: GiveawayProps) {
  const shown = isTrackableGiveaway(props) ? props : undefined;
  const { id, type, endDate, competitionName } = shown ?? {};
  useEffect(() => {
    if (!type) return;
    void track('competition viewed', {
      competitionState: type,
      endDate,
      contentName: competitionName,
      contentType: 'competition',
      benefitId: id,
    });
  }, [id, type, endDate, competitionName]);
}

function Giveaway({ giveaway, id }: { giveaway: ShownGiveaway; id: string }) {
  const { enter, isEntering, hasEntered, error } = useEnterGiveaway(id);
  useAnnouncement(hasEntered && giveaway.type === 'entered' ? giveaway.title : undefined);
  const { trackImpression } = usePageReports(useGiveawayScreenAnalytics({ giveawayId: id }));
  const forgetEntry = () => useMemberScopedGiveawayEntryStore.getState().removeGiveawayEntry(id);
  return (
    <Box flex={1} backgroundColor="white">
      <Box variant="constrainMaxWidth" paddingVertical="s4" gap="s4">
        <GiveawayHeader giveaway={giveaway} />
        <GiveawayContent giveaway={giveaway} onAcknowledgeSuccessfulPress={forgetEntry}>
          <GiveawayAction onEnterGiveawayPress={() => void enter(giveaway)} isLoading={isEntering} error={error} />
        </GiveawayContent>
      </Box>
      {(giveaway.additionalContentType === 'benefits' || giveaway.type === 'unsuccessful') && (
        <AdditionalBenefitsContent giveaway={giveaway} trackImpression={trackImpression} />
      )}
    </Box>
  );
}

function GiveawayPage({ id }: { id: string }) {
  const access = useGiveawayAccess({ giveawayId: id });
  const props = mapGiveawayAccessResultToGiveawayProps(access);
  useViewReport(props);

  // Once the draw is decided, and not merely over: until then the entry is the member's only proof.
  const isOver = isDrawDecided(access.giveawayStatus);
  useEffect(() => {
    if (isOver) useMemberScopedGiveawayEntryStore.getState().removeGiveawayEntry(id);
  }, [isOver, id]);

  const isLoading = props.type === 'loading';
  const isOverdue = useIsOverdue(isLoading, PATIENCE_MS.page);
  if (isLoading && !isOverdue) {
    return (
      <Box flex={1} backgroundColor="background_secondary">
        <Spinner />
      </Box>
    );
  }
  return (
    <ModalContainer onClose={goBackOrHome}>
      {props.type === 'error' || props.type === 'loading' ? (
        <FullScreenError style={{ backgroundColor: theme.colors.white }} />
      ) : (
        <Giveaway giveaway={props} id={id} />
      )}
    </ModalContainer>
  );
}

/** One giveaway, as far as it is for this member. */
export function GiveawayScreen() {
  const { id } = useLocalSearchParams<'/giveaways/[id]'>();
  // A link may put another one into the same screen, in which nothing must stay of the first.
  return <GiveawayPage key={id} id={id} />;
}
