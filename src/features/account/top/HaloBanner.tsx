import { Box, Button, Text, theme } from '@/design-system';
import { Icons } from '@/design-system/icons';
import { useTranslation } from '@/locales';

const { black, brand_spring_green } = theme.colors;

/** Leads on to the search. */
export function HaloBanner({ onPress }: { onPress: () => void }) {
  const { t } = useTranslation();
  return (
    <Button
      onPress={onPress}
      flexDirection="row"
      alignItems="center"
      gap="s3"
      minHeight={72}
      borderRadius={16}
      paddingVertical="s3"
    >
      <Box width={48} height={48} alignItems="center" justifyContent="center">
        <Icons.StarCircle color={brand_spring_green} width={48} height={48} />
        <Box position="absolute">
          <Icons.Tag color={black} width={24} height={24} />
        </Box>
      </Box>
      <Box flex={1}>
        <Text variant="body_medium" lineHeight={24} color="black">
          {t('Terms.LookingForADiscountCode')}
        </Text>
        <Text variant="body_secondary" fontSize={12} color="electric_blue_500">
          {t('Terms.BrowseStudentDeals')}
        </Text>
      </Box>
    </Button>
  );
}
