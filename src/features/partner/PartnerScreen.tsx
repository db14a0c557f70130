/*
 * Shows one partner's page as a list of sections under a cover, with a navigation header beside
 * it. The route's search params are resolved to a place, whose partner id names the page and whose
 * benefit id says which card is open. Opening a card writes its id back to the route, so the route
 * holds that choice and it returns through the same hooks. What is loaded becomes the list's
 * sections, while the header state ties scrolling to the cover and the navigation header.
 */
import { BlurTargetView } from 'expo-blur';
import { router, useIsFocused, useLocalSearchParams } from 'expo-router';
import { useRef, useState } from 'react';
import { StyleSheet, type View } from 'react-native';

import { type BottomSheetHandleRef, Box, List, type ListHandle } from '@/design-system';
import { usePageReports } from '@/sections';

import { useOpenBenefit } from './access/useOpenBenefit';
import { TermsAndConditionsBottomSheet } from './benefit-card/TermsAndConditionsBottomSheet';
import { Cover } from './header/Cover';
import { NavigationHeader } from './header/NavigationHeader';
import { useNavigationHeaderState } from './header/useNavigationHeaderState';
import { usePartnerPage } from './loading/usePartnerPage';
import { useResolveDeepLinkSearchParams } from './loading/useResolveDeepLinkSearchParams';
import { PartnerSection } from './sections/PartnerSection';
import type { PartnerScreenItem } from './sections/partnerScreenConfig';
import { sectionImpression } from './sections/sectionImpression';
import { usePartnerScreenConfig } from './sections/usePartnerScreenConfig';
import { useAutoScrollToPerk } from './useAutoScrollToPerk';
import { usePartnerScreenAnalytics } from './usePartnerScreenAnalytics';

/** Opens the card of a benefit, or with an empty text none. */
const setFocusedBenefitId = (benefitId: string) => router.setParams<'/partners/[id]/view'>({ benefitId });

/**
 * State and refs in here may count on one partner for their whole life, because the key given by
 * PartnerScreen changes with the partner's id.
 */
function PartnerPage(found: ReturnType<typeof useResolveDeepLinkSearchParams>) {
  // Without a resolved place both names still get a value or undefined, so the hooks below run in
  // the same order on every render.
  const { id = '', benefitId: focusedBenefitId } = found.place ?? {};
  const { openBenefit, isRefreshing, refresh, retry, ...content } = usePartnerPage(found);
  const { partner, state } = content;
  // The hook is called even when no card is open, since hooks can't be conditional. Its result
  // goes only to the row whose benefit has the focused id.
  const opened = useOpenBenefit({
    benefitId: focusedBenefitId ?? '',
    benefit: openBenefit,
    partnerId: openBenefit?.partnerId ?? '',
    isShown: state === 'there',
  });
  const sections = usePartnerScreenConfig(content);

  const list = useRef<ListHandle<PartnerScreenItem>>(null);
  const page = useRef<View>(null);
  // A ref that gets filled causes no render. This state does, once the page is laid out, so that
  // the header then receives a blur target that exists.
  const [isPageThere, setIsPageThere] = useState(false);
  const terms = useRef<BottomSheetHandleRef>(null);
  const header = useNavigationHeaderState();
  const isFocused = useIsFocused();
  // The analytics fall back to the id from the route until the partner is loaded. Until then a
  // section also yields no impression, as its report needs the partner.
  const { trackImpression, list: reporting } = usePageReports(
    usePartnerScreenAnalytics({ partnerId: partner?.id ?? id, partnerName: partner?.displayName }),
    (section: PartnerScreenItem, index) => (partner ? sectionImpression(section, index, partner) : undefined),
  );
  // The list calls this after it commits its layout, not during render, so that it works on rows
  // that are in place. The expanded header's height goes in with the sections and the focused id.
  const bringOpenCardIntoView = useAutoScrollToPerk({
    list,
    sections,
    focusedBenefitId,
    headerHeight: header.top.expanded,
  });

  // Benefit rows are keyed by their id and keep their identity when they move; other rows have
  // only type and index, so their key changes with their position. The terms sheet is mounted only
  // while a benefit is focused, which is why its ref is called with a question mark.
  return (
    // A short page goes on in the colour in which it ends.
    <Box flex={1} backgroundColor={sections.at(-1)?.backgroundProps.backgroundColor}>
      {/* Before the page, so that the way back is where keyboards and screen readers begin. */}
      <NavigationHeader
        state={header.state}
        title={partner?.displayName}
        imageUrl={partner?.header}
        blurTarget={isFocused && isPageThere ? page : undefined}
      />
      <BlurTargetView ref={page} style={StyleSheet.absoluteFill} onLayout={() => setIsPageThere(true)}>
        <List
          {...reporting}
          ref={list}
          data={sections}
          getItemType={({ type }) => type}
          keyExtractor={(section, index) =>
            section.type === 'benefit' ? section.benefit.id : `${section.type}-${index}`
          }
          onCommitLayoutEffect={bringOpenCardIntoView}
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
              opened={item.type === 'benefit' && item.benefit.id === focusedBenefitId ? opened : undefined}
              onFocusBenefit={setFocusedBenefitId}
              onOpenTermsAndConditions={() => terms.current?.present()}
              onDescriptionExpanded={() => void list.current?.scrollToEnd({ animated: true })}
              onRetry={retry}
              trackImpression={trackImpression}
            />
          )}
        />
      </BlurTargetView>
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
  // A link from partner 7 to partner 8 changes the key, and React builds the page anew with fresh
  // state, refs and scroll position. A change of the benefit id alone leaves the key as it is, so
  // opening a card doesn't reset the page.
  const found = useResolveDeepLinkSearchParams(useLocalSearchParams<'/partners/[id]/view'>());
  return <PartnerPage key={found.place?.id} {...found} />;
}
