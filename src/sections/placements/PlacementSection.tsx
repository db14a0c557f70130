import { ContentInfoLauncher, PerkCard } from '@/cards';
import { calculateNavigationTarget } from '@/data';
import { Box, HorizontalCarousel, SectionTitle, theme } from '@/design-system';

import { type AdvertSectionProps, type SlotItem, advertContext, useAdvertSlots } from '../parts/adverts/useAdvertSlots';
import type { SectionHost } from '../section';

export type PlacementSectionProps = AdvertSectionProps & { title: string };

/** One row of adverts. */
export function PlacementSection({
  title,
  isVisible,
  onItemsImpressionChanged,
  onPress,
  onOpen,
  ...request
}: PlacementSectionProps & SectionHost<SlotItem>) {
  const { items } = useAdvertSlots(request);

  function open(item: SlotItem, index: number) {
    onPress?.({ type: 'content', item, index });
    const target = item.id && calculateNavigationTarget(item);
    if (target) onOpen(target);
  }

  if (items.length === 0) return null;
  return (
    <Box>
      <Box paddingVertical="s4">
        <SectionTitle title={title} />
      </Box>
      <Box variant="fullBleed">
        <HorizontalCarousel
          isVisible={isVisible}
          onItemsImpressionChanged={onItemsImpressionChanged}
          resetScrollOnDataChange
          data={items}
          keyExtractor={({ content }, index) => `${content?.benefitId}_${index}`}
          contentContainerStyle={{ paddingBottom: theme.spacing.s8 }}
          renderItem={({ item, index }) => (
            <ContentInfoLauncher
              contentId={item.id ?? ''}
              contentType="placement"
              context={advertContext(request, item)}
            >
              <PerkCard
                testID={`home-placement-card-${index}`}
                imageUrl={item.content?.imageUrl}
                title={item.content?.partnerName}
                text={item.content?.text}
                partnerLogoUrl={item.content?.partnerLogoUrl}
                debugAds={item.placementData?.discloseAd}
                onPress={() => open(item, index)}
              />
            </ContentInfoLauncher>
          )}
        />
      </Box>
    </Box>
  );
}
