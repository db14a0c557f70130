import { useMemo } from 'react';
import { useWindowDimensions } from 'react-native';

import {
  type ContentInfoLauncherProps,
  ContentInfoLauncher,
  PerkCardHorizontal,
  PromoCard,
  Saveable,
  benefitToSaveableBenefitProps,
  useTag,
} from '@/cards';
import {
  prependFeedFilters,
  trimCategoryName,
  useGetCategory,
  useGetEnrichedFeed,
  useGetRecommendations,
} from '@/data';
import {
  Box,
  HorizontalCarousel,
  SectionTitle,
  theme,
  useOnSeen,
  useHasLargeLetters,
  useResponsive,
  useResponsiveScreenPadding,
} from '@/design-system';
import { useTranslation } from '@/locales';

import {
  type BenefitItem,
  LOADING_ITEM,
  fallbackItems,
  feedItems,
  recommendedItems,
} from '../parts/benefits/benefitItems';
import { openBenefit } from '../parts/benefits/openBenefit';
import { usePersonalisation } from '../parts/benefits/usePersonalisation';
import { SectionHubIcon } from '../parts/SectionHubIcon';
import type { SectionHost } from '../section';
import { HUB_SIZE, splitPromoAndCarouselItems } from './heroes';

export type HubSectionProps = {
  /** The category's own name unless given. */
  title?: string;
  /** The category, with or without "cat-" in front. */
  data: { filter: string };
  feedName: string;
  personalised: boolean;
  personalisation?: {
    recommendationId: string;
    fillWithRandom?: boolean;
    showToAnonymousUsers: boolean;
    /** An anonymous profile to recommend for, instead of the member. */
    bloomreachAnonUserId?: string;
  };
  trackingPlacementId?: string;
  /** Place of the item that becomes the first large tile. */
  heroIndex?: number;
};

/** As it's pressed; "promo" is a large tile. */
export type HubSectionItem = BenefitItem & { linkDestination?: string; key?: 'promo' };

type TileProps = {
  item: BenefitItem;
  trackingPlacement: string;
  context: ContentInfoLauncherProps['context'];
  onPress: () => void;
  testID: string;
};

function HeroTile({ item: { data }, trackingPlacement, context, onPress, testID }: TileProps) {
  const { benefit, partner } = data;
  const tag = useTag().calculateBenefitTagProps(benefit);
  return (
    <ContentInfoLauncher
      position={tag ? 'top-left-tags' : 'top-left'}
      contentId={benefit?.id ?? ''}
      contentType="benefit"
      context={context}
    >
      <Saveable
        type="benefit"
        variation="on-image"
        benefit={benefitToSaveableBenefitProps(benefit)}
        trackingPlacement={trackingPlacement}
      >
        <PromoCard
          testID={testID}
          text={benefit?.displayName}
          imageUrl={benefit?.defaultImageUrl}
          partnerLogoUrl={partner?.logo}
          partnerName={partner?.displayName}
          tag={tag}
          onPress={onPress}
        />
      </Saveable>
    </ContentInfoLauncher>
  );
}

export function CarouselTile({ item: { data }, trackingPlacement, context, onPress, testID }: TileProps) {
  const { benefit, partner } = data;
  const tag = useTag().calculateBenefitTagProps(benefit);
  return (
    <ContentInfoLauncher contentId={benefit?.id ?? ''} contentType="benefit" context={context}>
      <Saveable type="benefit" benefit={benefitToSaveableBenefitProps(benefit)} trackingPlacement={trackingPlacement}>
        <PerkCardHorizontal
          fullWidth
          testID={testID}
          imageUrl={benefit?.defaultImageUrl}
          title={partner?.displayName}
          text={benefit?.displayName}
          tags={tag && [tag]}
          onPress={onPress}
        />
      </Saveable>
    </ContentInfoLauncher>
  );
}

/** Most of the section's width, or of half of it on wide windows: the next cards peep in. */
export function useCarouselCardWidth() {
  const { width } = useWindowDimensions();
  const padding = theme.spacing[useResponsiveScreenPadding()];
  const sectionWidth = Math.min(width, theme.breakpoints.maxWidth) - 2 * padding;
  const share = useHasLargeLetters() ? 0.95 : 0.8;
  return share * (useResponsive().isGtTablet ? sectionWidth / 2 : sectionWidth);
}

/** Two rows of cards. */
export const buildCarouselConfig = (carouselCardWidth: number) => ({ numRows: { count: 2, width: carouselCardWidth } });

function useHubItems({ data, feedName, personalised, personalisation, heroIndex = 0 }: HubSectionProps) {
  const { hasConsent, isAllowed } = usePersonalisation(personalisation);
  const isRecommending = personalised && isAllowed;
  const { result: recommended } = useGetRecommendations({
    recommendationId: personalisation?.recommendationId ?? '',
    size: HUB_SIZE,
    fillWithRandom: personalisation?.fillWithRandom ?? false,
    anonUserId: personalisation?.bloomreachAnonUserId,
    enabled: isRecommending,
    combine: recommendedItems,
  });
  const [{ results: others }] = useGetEnrichedFeed({
    feedName,
    feedParams: { filters: prependFeedFilters(data.filter), pageSize: HUB_SIZE },
    placeholderData: LOADING_ITEM,
    combine: personalised ? fallbackItems : feedItems,
  });

  const { isGtTablet, isDesktop } = useResponsive();
  const columns = isDesktop ? 3 : isGtTablet ? 2 : 1;
  // Recommendations that fill no more than the large tiles are too few for a hub.
  const items = isRecommending && recommended && recommended.length > columns ? recommended : others;
  // The carousel goes back to its start when it gets another list.
  const split = useMemo(() => splitPromoAndCarouselItems(items, heroIndex, columns), [items, heroIndex, columns]);
  return { ...split, hasConsent, isRecommending };
}

/** A category at a glance: large tiles, and below them a carousel of two rows. */
export function HubSection(props: HubSectionProps & SectionHost<HubSectionItem>) {
  const { data, feedName, personalised, personalisation, isVisible, onItemsImpressionChanged, onPress, onOpen } = props;
  const { filter } = data;
  const { t } = useTranslation();
  const { isGtTablet } = useResponsive();
  const cardWidth = useCarouselCardWidth();
  const { data: category } = useGetCategory({ identifier: trimCategoryName(filter) });
  const { promo, carousel, hasConsent, isRecommending } = useHubItems(props);

  const reportPromos = () => {
    const seen = { key: 'promo', isViewable: true, timestamp: Date.now() };
    onItemsImpressionChanged?.({ changed: promo.map((item, index) => ({ ...seen, item, index })), viewableItems: [] });
  };
  useOnSeen(isVisible, reportPromos, promo);

  const trackingPlacement = props.trackingPlacementId || 'hub-section';
  const context = personalised
    ? {
        personalised: 'true',
        recommendationId: personalisation?.recommendationId,
        consentedToBloomreach: String(hasConsent),
        showToAnonymousUsers: String(personalisation?.showToAnonymousUsers ?? false),
        source: isRecommending ? 'bloomreach' : 'feed',
        feedName,
        feedFilters: prependFeedFilters(filter),
      }
    : { personalised: 'false', source: 'feed', feedName };

  const tile = (item: BenefitItem, index: number, key?: 'promo') => ({
    item,
    trackingPlacement,
    context,
    onPress: () =>
      openBenefit(item.data, onOpen, (linkDestination) =>
        onPress?.({ type: 'content', item: { ...item, linkDestination, key }, index }),
      ),
  });

  function seeAll() {
    const linkDestination = `/categories/${filter}` as const;
    const feedType = isRecommending ? 'personalised' : 'fallback';
    onPress?.({ type: 'see-all', linkDestination, feedType: personalised ? feedType : undefined });
    onOpen(linkDestination);
  }

  if (promo.length === 0) return null;
  return (
    <Box>
      <Box paddingVertical="s4" gap="s4">
        <SectionTitle
          testID="home-hub-see-all"
          icon={<SectionHubIcon categoryName={filter} />}
          title={props.title || category?.displayName || ''}
          actionTitle={t('PerkTerms.HomepageComponentLinks')}
          onPressAction={seeAll}
        />
        <Box flexDirection={isGtTablet ? 'row' : 'column'} gap={isGtTablet ? 's4' : 's0'}>
          {promo.map((item, index) => (
            <Box key={index} aspectRatio={1} flex={isGtTablet ? 1 : undefined}>
              <HeroTile {...tile(item, index, 'promo')} testID={`home-hub-promo-card-${index}`} />
            </Box>
          ))}
        </Box>
      </Box>
      {carousel.length > 0 && (
        <Box testID="hub-section-carousel" variant="fullBleed" flexGrow={1} paddingBottom="s6">
          <HorizontalCarousel
            isVisible={isVisible}
            resetScrollOnDataChange
            data={carousel}
            {...buildCarouselConfig(cardWidth)}
            keyExtractor={(item, index) => `${item.data.benefit?.id}_${index}`}
            onItemsImpressionChanged={onItemsImpressionChanged}
            renderItem={({ item, index }) => (
              <CarouselTile {...tile(item, index)} testID={`home-hub-carousel-card-${index}`} />
            )}
          />
        </Box>
      )}
    </Box>
  );
}
