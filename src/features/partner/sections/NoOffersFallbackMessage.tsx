import { Saveable } from '@/cards';
import type { PartnerRecord } from '@/data';
import { Notice } from '@/design-system';
import { useTranslation } from '@/locales';

export function NoOffersFallbackMessage({ partner }: { partner: PartnerRecord | null | undefined }) {
  const { t } = useTranslation();
  const partnerName = partner?.displayName ?? '';
  return (
    <Notice
      isAnnounced={false}
      title={t('PartnerPage.StayTunnedForNewPartnerOffers', { partnerName })}
      text={t('PartnerPage.SavePartnerForOffers', { partnerName })}
    >
      <Saveable type="brand" position="button" brand={partner} trackingPlacement="partner-screen" />
    </Notice>
  );
}
