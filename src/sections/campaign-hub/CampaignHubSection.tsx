import type { Href } from 'expo-router';

import { PromoCard } from '@/cards';
import { Box, SectionTitle, useResponsive } from '@/design-system';
import { hrefToTrackingString } from '@/links';
import { useTranslation } from '@/locales';

import { SectionHubIcon } from '../parts/SectionHubIcon';
import type { QuickLinkPill } from '../quick-links';
import type { SectionHost } from '../section';

export type CampaignHubSectionProps = {
  title: string;
  /** The title, or else what the announcement opens: for who can't see the picture. */
  name: string;
  imageUrl?: string;
  destination: Href;
  /** Also stands among the quick links of its page. */
  pill?: QuickLinkPill;
};

/** One large announcement. */
export function CampaignHubSection({
  title,
  name,
  imageUrl,
  destination,
  onPress,
  onOpen,
}: CampaignHubSectionProps & SectionHost<undefined, undefined>) {
  const { t } = useTranslation();
  const { isGtTablet } = useResponsive();

  function seeAll() {
    onPress?.({ type: 'see-all', linkDestination: hrefToTrackingString(destination) });
    onOpen(destination);
  }

  function open() {
    onPress?.({ type: 'content', item: undefined });
    onOpen(destination);
  }

  return (
    <Box paddingTop="s4" paddingBottom="s6" gap="s4">
      <SectionTitle
        icon={<SectionHubIcon categoryName="campaign" />}
        title={title}
        actionTitle={t('PerkTerms.HomepageComponentLinks')}
        onPressAction={seeAll}
      />
      <Box alignSelf="center" width={isGtTablet ? '50%' : '100%'} aspectRatio={1}>
        <PromoCard testID="home-campaign-hub-promo" imageUrl={imageUrl} partnerName={name} onPress={open} />
      </Box>
    </Box>
  );
}
