import { BlurTargetView } from 'expo-blur';
import { router, useFocusEffect, useIsFocused, useLocalSearchParams } from 'expo-router';
import { useCallback, useEffect, useEffectEvent, useRef } from 'react';
import { StyleSheet, type View } from 'react-native';

import { useGetPartner } from '@/data';
import { type BottomSheetHandleRef, Box, type ItemsImpressionEvent, List, type ListHandle } from '@/design-system';

import { TermsAndConditionsBottomSheet } from './benefit-card/TermsAndConditionsBottomSheet';
import { Cover } from './header/Cover';
import { NavigationHeader } from './header/NavigationHeader';
import { useNavigationHeaderState } from './header/useNavigationHeaderState';
import { PartnerSection } from './sections/PartnerSection';
import type { PartnerScreenItem } from './sections/partnerScreenConfig';
import { sectionImpression } from './sections/sectionImpression';
import { usePartnerScreenConfig } from './sections/usePartnerScreenConfig';
import { useAutoScrollToPerk } from './useAutoScrollToPerk';
import { usePartnerBenefits } from './usePartnerBenefits';
import { isFirstFetch, isFurtherFetch } from './fetchStates';
import { type PartnerRouteParams, UNKNOWN_PARTNER, usePartnerOfLink } from './usePartnerOfLink';
import { usePartnerScreenAnalytics } from './usePartnerScreenAnalytics';

type SectionEntries = ItemsImpressionEvent<PartnerScreenItem>['viewableItems'];

/** An open card holds its code only while it's drawn, so it has to stay while the member looks around. */
const DRAW_DISTANCE = 3000;

/** The partner of the route, as far as it's known. */
function usePartner(params: PartnerRouteParams) {
  const isUnknown = params.id === UNKNOWN_PARTNER;
  const link = usePartnerOfLink(params);
  const query = useGetPartner({ partnerId: isUnknown ? undefined : params.id });
  const lookup = isUnknown ? link : query;

  function stateWithoutPartner() {
    if (lookup.data || isFirstFetch(lookup)) return 'loading';
    return lookup.data === null ? 'not-found' : 'failed';
  }
  const { data: partner } = query;
  const state = partner ? 'there' : stateWithoutPartner();
  return { partner, state, isRefetching: isFurtherFetch(lookup), refetch: lookup.refetch } as const;
}

function PartnerPage(params: PartnerRouteParams) {
  const { benefitId: focusedBenefitId } = params;
  const { partner, ...lookup } = usePartner(params);
  const offers = usePartnerBenefits({ partnerId: partner?.id, benefitId: focusedBenefitId });
  const state = lookup.state === 'there' && offers.isLoading ? 'loading' : lookup.state;
  const sections = usePartnerScreenConfig({ partner, ...offers, state });

  const list = useRef<ListHandle<PartnerScreenItem>>(null);
  const page = useRef<View>(null);
  const terms = useRef<BottomSheetHandleRef>(null);
  const header = useNavigationHeaderState();
  const isFocused = useIsFocused();
  useAutoScrollToPerk({ list, sections, focusedBenefitId, headerHeight: header.top.expanded });

  const { trackImpression, clearImpressions } = usePartnerScreenAnalytics({
    partnerId: partner?.id ?? params.id,
    partnerName: partner?.displayName,
  });
  useFocusEffect(useCallback(() => clearImpressions, [clearImpressions]));

  const inView = useRef<SectionEntries>([]);
  function report(entries: SectionEntries) {
    for (const { item, index } of entries) {
      const impression = partner && sectionImpression(item, index, partner);
      if (impression) void trackImpression('content impression', impression);
    }
  }
  // Who comes back to the page sees it anew, though nothing in it has moved.
  const reportReturn = useEffectEvent(() => report(inView.current));
  useEffect(() => {
    if (isFocused) reportReturn();
  }, [isFocused]);

  async function refresh() {
    await lookup.refetch();
    await offers.refetch();
  }

  return (
    <Box flex={1} backgroundColor="background_secondary">
      <BlurTargetView ref={page} style={StyleSheet.absoluteFill}>
        <List
          ref={list}
          data={sections}
          getItemType={({ type }) => type}
          keyExtractor={(section, index) => (section.type === 'benefit' ? section.benefit.id : `${section.type}-${index}`)}
          drawDistance={DRAW_DISTANCE}
          scrollEventThrottle={16}
          onScroll={header.onScroll}
          onItemsImpressionChanged={({ changed, viewableItems }) => {
            inView.current = viewableItems;
            report(changed);
          }}
          refreshing={lookup.isRefetching || offers.isRefetching}
          onRefresh={() => void refresh()}
          progressViewOffset={header.top.collapsed}
          ListHeaderComponent={
            <Cover
              partner={partner}
              top={header.top.collapsed}
              onNameMoved={header.onNameMoved}
              trailingArcBackgroundColor={sections[0]?.backgroundProps.backgroundColor}
            />
          }
          renderItem={({ item, index, isVisible }) => (
            <PartnerSection
              section={item}
              sectionIndex={index}
              isVisible={isVisible}
              partner={partner}
              focusedBenefitId={focusedBenefitId}
              onFocusBenefit={(benefitId) => router.setParams({ benefitId })}
              onOpenTermsAndConditions={() => terms.current?.present()}
              onDescriptionExpanded={() => void list.current?.scrollToEnd({ animated: true })}
              trackImpression={trackImpression}
            />
          )}
        />
      </BlurTargetView>
      <NavigationHeader
        state={header.state}
        title={partner?.displayName}
        imageUrl={partner?.header}
        blurTarget={isFocused ? page : undefined}
      />
      {Boolean(focusedBenefitId) && (
        <TermsAndConditionsBottomSheet
          ref={terms}
          benefitId={focusedBenefitId ?? ''}
          onClose={() => terms.current?.dismiss()}
        />
      )}
    </Box>
  );
}

/** One partner's page. Links may put another partner into the same screen, of which nothing must stay. */
export function PartnerScreen() {
  const params = useLocalSearchParams<PartnerRouteParams>();
  return <PartnerPage key={params.id} {...params} />;
}
