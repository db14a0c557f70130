import { getScreenName, useAnalytics } from '@/reporting';

interface Partner {
  partnerId: string;
  partnerName?: string;
}

/** How reports name the page of a partner, and the visits to it. */
export const partnerPage = ({ partnerId, partnerName }: Partner) => ({
  dedupeKey: `partner-${partnerId}`,
  screenName: getScreenName(`/partners/${partnerId}/view`, { partnerId, partner: partnerName }),
});

/** Reports what is seen on a partner's page once for each visit. */
export const usePartnerScreenAnalytics = (partner: Partner) => useAnalytics(partnerPage(partner));
