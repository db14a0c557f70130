import { Box, Text } from '@/design-system';
import { useTranslation } from '@/locales';

/** Fewer would discourage. */
const FEWEST_SHOWN = 100;

export function RequestCount({ total }: { total: number }) {
  const { t } = useTranslation();
  if (total < FEWEST_SHOWN) return null;
  return (
    <Box flexDirection="row" alignItems="center">
      <Box
        paddingHorizontal="s2"
        paddingTop="s1"
        paddingBottom="s0_5"
        borderRadius={4}
        backgroundColor="brand_spring_green"
      >
        <Text variant="body_semibold" color="brand_forest_green" fontSize={12} lineHeight={12}>
          {new Intl.NumberFormat().format(total)}
        </Text>
      </Box>
      {/* The number stands in front, so the sentence goes without. */}
      <Text variant="body" color="slate_grey" flex={1}>
        {t('RequestPartnerOffersTerms.RequestsForBrand', { num: '' })}
      </Text>
    </Box>
  );
}
