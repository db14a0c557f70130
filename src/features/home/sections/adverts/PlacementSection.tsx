import { useRouter } from 'expo-router';

import { ContentInfoLauncher, PerkCard } from '@/cards';
import { calculateNavigationTarget } from '@/data';
import { Box, HorizontalCarousel, SectionTitle, theme } from '@/design-system';

import type { SectionHost } from '../sectionHost';
import { type AdvertSectionProps, type SlotItem, advertContext, useAdvertSlots } from './useAdvertSlots';

export type PlacementSectionProps = AdvertSectionProps & { title: string };

/** One row of adverts. */
export function PlacementSection({
  title,
  isVisible,
  onItemsImpressionChanged,
  onPress,
  ...request
}: PlacementSectionProps & SectionHost<SlotItem>) {
  const router = useRouter();
  const { items } = useAdvertSlots(request);

  function open(item: SlotItem, index: number) {
    onPress?.({ type: 'content', item, index });
    const target = item.id && calculateNavigationTarget(item);
    if (target) router.push(target);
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
