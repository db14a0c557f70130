import { useLocalSearchParams } from 'expo-router';
import { useEffect } from 'react';

import {
  type GiveawayProps,
  isTrackableGiveaway,
  mapGiveawayAccessResultToGiveawayProps,
  useGiveawayAccess,
  useMemberScopedGiveawayEntryStore,
} from '@/data';
import { Box, FullScreenError, Spinner, theme, useIsOverdue } from '@/design-system';
import { goBackOrHome } from '@/navigation';
import { getScreenName, track } from '@/reporting';
import { usePageReports } from '@/sections';

import { GiveawayAction } from './content/GiveawayAction';
import { GiveawayContent } from './content/GiveawayContent';
import { GiveawayHeader } from './content/GiveawayHeader';
import { ModalContainer } from './frame/ModalContainer';
import { AdditionalBenefitsContent } from './more/AdditionalBenefitsContent';
import type { ShownGiveaway } from './shownGiveaway';
import { useEnterGiveaway } from './useEnterGiveaway';

const giveawayPage = (giveawayId: string) => ({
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
  const { enter, isEntering, error } = useEnterGiveaway(id);
  const { trackImpression } = usePageReports(giveawayPage(id));
  const forgetEntry = () => useMemberScopedGiveawayEntryStore.getState().removeGiveawayEntry(id);
  return (
    <Box flex={1} backgroundColor="white">
      <Box padding="s4" gap="s4" backgroundColor="white">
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

/** Then the page says that something is wrong. What comes later still shows. */
const PATIENCE_MS = 10_000;

/** One giveaway, as far as it is for this member. */
export function GiveawayScreen() {
  const { id } = useLocalSearchParams<'/giveaways/[id]'>();
  const access = useGiveawayAccess({ giveawayId: id });
  const props = mapGiveawayAccessResultToGiveawayProps(access);
  useViewReport(props);

  // Once the draw is decided, and not merely over: until then the entry is the member's only proof.
  const isDecided = access.giveawayStatus === 'Successful' || access.giveawayStatus === 'Unsuccessful';
  useEffect(() => {
    if (isDecided) useMemberScopedGiveawayEntryStore.getState().removeGiveawayEntry(id);
  }, [isDecided, id]);

  const isLoading = props.type === 'loading';
  const isOverdue = useIsOverdue(isLoading, PATIENCE_MS, id);
  if (isLoading && !isOverdue) {
    return (
      <Box flex={1} backgroundColor="background_secondary">
        <Spinner />
      </Box>
    );
  }
  return (
    // A link may put another giveaway into the same screen, in which nothing must stay of the first.
    <ModalContainer key={id} onClose={goBackOrHome}>
      {props.type === 'error' || props.type === 'loading' ? (
        <FullScreenError style={{ backgroundColor: theme.colors.white }} />
      ) : (
        <Giveaway giveaway={props} id={id} />
      )}
    </ModalContainer>
  );
}
