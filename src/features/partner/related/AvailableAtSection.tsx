import { useState } from 'react';
import { useWindowDimensions } from 'react-native';

import { PerkCard, PromoCard, useTag } from '@/cards';
import { Box, HorizontalCarousel, Text, theme, useOnSeen, useResponsive } from '@/design-system';
import { useTranslation } from '@/locales';

import { brandMarkup } from '../brandMarkup';
import { RelatedBenefitFrame } from './RelatedBenefitFrame';
import { useGetAvailableAt } from './relatedBenefits';
import { type RelatedSectionProps, useRelatedBenefitEvents } from './useRelatedBenefitEvents';

const { s2, s4 } = theme.spacing;

const FEED_NAME = 'also-available-at';

/** Sizes by the width of the section. */
function useCardWidths(width: number) {
  const { isGtTablet } = useResponsive();
  const promoWidth = isGtTablet ? width / 2 - s4 : width;
  return { promoWidth, perkWidth: isGtTablet ? undefined : (promoWidth - s2) / 2 };
}

interface Props extends RelatedSectionProps {
  brandName: string;
}

export function AvailableAtSection({ brandName, partnerId, isVisible, ...place }: Props) {
  const { t } = useTranslation();
  const windowWidth = useWindowDimensions().width;
  const [width, setWidth] = useState(windowWidth);
  const { promoWidth, perkWidth } = useCardWidths(width);
  const { calculateBenefitTagProps } = useTag();
  const { promo, carousel } = useGetAvailableAt({ partnerId });
  const { open, onItemsImpressionChanged } = useRelatedBenefitEvents({ feedName: FEED_NAME, ...place });

  const reportPromo = () => {
    if (!promo) return;
    const seen = { item: promo, key: 'promo', index: 0, isViewable: true, timestamp: Date.now() };
    onItemsImpressionChanged({ changed: [seen], viewableItems: [] });
  };
  useOnSeen(isVisible, reportPromo, promo);

  if (!promo && carousel.length === 0) return null;
  return (
    <Box onLayout={({ nativeEvent }) => setWidth(nativeEvent.layout.width)}>
      <Box gap="s4" paddingBottom="s4">
        <Text color="secondary" fontSize={18} lineHeight={22} renderTags>
          {t('PartnerPage.BrandAlsoAvailableAt', { brand: brandMarkup(brandName) })}
        </Text>
        {promo && (
          <Box width={promoWidth} height={0.75 * promoWidth}>
            <RelatedBenefitFrame
              item={promo}
              feedName={FEED_NAME}
              partnerId={partnerId}
              heart={{ position: 'top-right', variation: 'on-image' }}
            >
              <PromoCard
                text={promo.benefit?.displayName}
                imageUrl={promo.benefit?.defaultImageUrl}
                partnerLogoUrl={promo.partner?.logo}
                partnerName={promo.partner?.displayName}
                tag={calculateBenefitTagProps(promo.benefit)}
                onPress={() => open(promo, 0)}
              />
            </RelatedBenefitFrame>
          </Box>
        )}
      </Box>
      {carousel.length > 0 && (
        <Box variant="fullBleed" paddingBottom="s4">
          <HorizontalCarousel
            data={carousel}
            isVisible={isVisible}
            resetScrollOnDataChange
            keyExtractor={({ benefit }, index) => `${benefit?.id}_${index}`}
            onItemsImpressionChanged={onItemsImpressionChanged}
            renderItem={({ item, index }) => (
              <RelatedBenefitFrame
                item={item}
                feedName={FEED_NAME}
                partnerId={partnerId}
                heart={{ position: 'bottom-right' }}
              >
                <PerkCard
                  imageUrl={item.benefit?.defaultImageUrl}
                  title={item.partner?.displayName}
                  text={item.benefit?.displayName}
                  partnerLogoUrl={item.partner?.logo}
                  tag={calculateBenefitTagProps(item.benefit)}
                  width={perkWidth}
                  onPress={() => open(item, index)}
                />
              </RelatedBenefitFrame>
            )}
          />
        </Box>
      )}
    </Box>
  );
}
