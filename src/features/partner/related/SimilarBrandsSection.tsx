import { Box, HorizontalCarousel, Text, theme } from '@/design-system';
import { useTranslation } from '@/locales';

import { RelatedBenefitFrame } from './RelatedBenefitFrame';
import { SimilarBrandCard, useTileSize } from './SimilarBrandCard';
import { useGetSimilarBrands } from './relatedBenefits';
import { type RelatedSectionProps, useRelatedBenefitEvents } from './useRelatedBenefitEvents';

const FEED_NAME = 'similar-brands';

export function SimilarBrandsSection({ partnerId, isVisible, ...place }: RelatedSectionProps) {
  const { t } = useTranslation();
  const tileSize = useTileSize();
  const items = useGetSimilarBrands({ partnerId });
  const { open, onItemsImpressionChanged } = useRelatedBenefitEvents({ feedName: FEED_NAME, ...place });
  return (
    <Box gap="s4">
      <Text variant="header_title" color="black" fontSize={18} lineHeight={22}>
        {t('PartnerPage.SimilarBrands')}
      </Text>
      <Box variant="fullBleed" minHeight={tileSize.height}>
        <HorizontalCarousel
          data={items}
          isVisible={isVisible}
          resetScrollOnDataChange
          contentContainerStyle={{ paddingBottom: theme.spacing.s4 }}
          keyExtractor={({ benefit }, index) => `${benefit?.id}_${index}`}
          onItemsImpressionChanged={onItemsImpressionChanged}
          ListEmptyComponent={<Box {...tileSize} />}
          renderItem={({ item, index }) => (
            <RelatedBenefitFrame
              item={item}
              feedName={FEED_NAME}
              partnerId={partnerId}
              heart={{ position: 'bottom-right', style: { bottom: 20 } }}
            >
              <SimilarBrandCard
                imageUrl={item.partner?.logo}
                brandName={item.partner?.displayName}
                text={item.benefit?.displayName}
                onPress={() => open(item, index)}
              />
            </RelatedBenefitFrame>
          )}
        />
      </Box>
    </Box>
  );
}
