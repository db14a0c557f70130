import { type Href, useRouter } from 'expo-router';

import { PromoCard } from '@/cards';
import { Box, SectionTitle, useResponsive } from '@/design-system';
import { useTranslation } from '@/locales';

import { SectionIcon } from '../SectionIcon';

export type CampaignHubSectionProps = { title: string; imageUrl?: string; destination: Href };

/** One large announcement. */
export function CampaignHubSection({
  title,
  imageUrl,
  destination,
  onPress,
}: CampaignHubSectionProps & { onPress?: (press: { type: 'see-all' | 'promo' }) => void }) {
  const router = useRouter();
  const { t } = useTranslation();
  const { isGtTablet } = useResponsive();

  const open = (type: 'see-all' | 'promo') => () => {
    onPress?.({ type });
    router.push(destination);
  };

  return (
    <Box paddingTop="s4" paddingBottom="s6" gap="s4">
      <SectionTitle
        icon={<SectionIcon categoryName="campaign" />}
        title={title}
        actionTitle={t('PerkTerms.HomepageComponentLinks')}
        onPressAction={open('see-all')}
      />
      <Box alignSelf="center" width={isGtTablet ? '50%' : '100%'} aspectRatio={1}>
        <PromoCard testID="home-campaign-hub-promo" imageUrl={imageUrl} partnerName={title} onPress={open('promo')} />
      </Box>
    </Box>
  );
}
