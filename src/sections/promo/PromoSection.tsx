import { ContentInfoLauncher, PromoCard, Saveable, benefitToSaveableBenefitProps } from '@/cards';
import { calculateNavigationTarget, useGetEnrichedBenefits } from '@/data';
import { TimedCarousel } from '@/design-system';

import { type AdvertSectionProps, type SlotItem, advertContext, useAdvertSlots } from '../parts/adverts/useAdvertSlots';
import type { SectionHost } from '../section';

/** Large adverts that follow each other by themselves. */
export function PromoSection({
  isVisible,
  onItemsImpressionChanged,
  onPress,
  onOpen,
  ...request
}: AdvertSectionProps & SectionHost<SlotItem>) {
  const { items, isSettled } = useAdvertSlots(request);
  const benefits = useGetEnrichedBenefits({ benefitIds: items.flatMap(({ content }) => content?.benefitId || []) });
  const benefitOf = ({ content }: SlotItem) =>
    benefits.find(({ data }) => data && data.benefit.id === content?.benefitId)?.data?.benefit;

  function reportShown(index: number) {
    const item = items[index];
    if (!item) return;
    const entry = { item, key: 'promo', index, isViewable: true, timestamp: Date.now() };
    onItemsImpressionChanged?.({ changed: [entry], viewableItems: [] });
  }

  function open(item: SlotItem, index: number) {
    if (!item.id) return;
    onPress?.({ type: 'content', item, index });
    const target = calculateNavigationTarget(item);
    if (target) onOpen(target);
  }

  if (items.length === 0) return null;
  return (
    <TimedCarousel
      data={items}
      autoplay={isSettled}
      animationTimeInMs={3000}
      isVisible={isVisible}
      onProgressChange={reportShown}
      renderCard={({ item, index }) => (
        <ContentInfoLauncher contentId={item.id ?? ''} contentType="placement" context={advertContext(request, item)}>
          <Saveable
            type="benefit"
            variation="on-image"
            benefit={benefitToSaveableBenefitProps(benefitOf(item))}
            trackingPlacement="highlight"
          >
            <PromoCard
              text={item.content?.text}
              partnerName={item.content?.partnerName || item.content?.name}
              partnerLogoUrl={item.content?.partnerLogoUrl}
              imageUrl={item.content?.imageUrl}
              debugAds={item.placementData?.discloseAd}
              priority={index === 0 ? 'high' : undefined}
              onPress={() => open(item, index)}
            />
          </Saveable>
        </ContentInfoLauncher>
      )}
    />
  );
}
