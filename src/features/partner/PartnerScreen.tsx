import { BlurTargetView } from 'expo-blur';
import { router, useIsFocused, useLocalSearchParams } from 'expo-router';
import { useRef } from 'react';
import { StyleSheet, type View } from 'react-native';

import { type BottomSheetHandleRef, Box, List, type ListHandle } from '@/design-system';
import { usePageReports } from '@/sections';

import { TermsAndConditionsBottomSheet } from './benefit-card/TermsAndConditionsBottomSheet';
import { Cover } from './header/Cover';
import { NavigationHeader } from './header/NavigationHeader';
import { useNavigationHeaderState } from './header/useNavigationHeaderState';
import { usePartner } from './loading/usePartner';
import { usePartnerBenefits } from './loading/usePartnerBenefits';
import type { PartnerRouteParams } from './loading/usePartnerOfLink';
import { PartnerSection } from './sections/PartnerSection';
import type { PartnerScreenItem } from './sections/partnerScreenConfig';
import { sectionImpression } from './sections/sectionImpression';
import { usePartnerScreenConfig } from './sections/usePartnerScreenConfig';
import { useAutoScrollToPerk } from './useAutoScrollToPerk';
import { partnerPage } from './usePartnerScreenAnalytics';

/** An open card holds its code only while it's drawn, so it has to stay while the member looks around. */
const DRAW_DISTANCE = 3000;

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
  const isRefreshing = lookup.isRefetching || offers.isRefetching;
  const { trackImpression, list: reporting } = usePageReports(
    partnerPage({ partnerId: partner?.id ?? params.id, partnerName: partner?.displayName }),
    (section: PartnerScreenItem, index) => (partner ? sectionImpression(section, index, partner) : undefined),
  );
  useAutoScrollToPerk({ list, sections, focusedBenefitId, headerHeight: header.top.expanded });

  async function refresh() {
    await lookup.refetch();
    await offers.refetch();
  }

  return (
    // A short page goes on in the colour in which it ends.
    <Box flex={1} backgroundColor={sections.at(-1)?.backgroundProps.backgroundColor}>
      <BlurTargetView ref={page} style={StyleSheet.absoluteFill}>
        <List
          {...reporting}
          ref={list}
          data={sections}
          getItemType={({ type }) => type}
          keyExtractor={(section, index) =>
            section.type === 'benefit' ? section.benefit.id : `${section.type}-${index}`
          }
          drawDistance={focusedBenefitId ? DRAW_DISTANCE : undefined}
          scrollEventThrottle={16}
          onScroll={header.onScroll}
          refreshing={isRefreshing}
          onRefresh={() => void refresh()}
          progressViewOffset={header.top.collapsed}
          ListHeaderComponent={
            <Cover
              partner={partner}
              isLoading={state === 'loading'}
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
              isRefreshing={isRefreshing}
              onRetry={() => void refresh()}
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
