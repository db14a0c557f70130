import { getScreenName, useAnalytics } from '@/reporting';

interface Partner {
  partnerId: string;
  partnerName?: string;
}

/** Reports what is seen on a partner's page once for each visit. */
export const usePartnerScreenAnalytics = ({ partnerId, partnerName }: Partner) =>
  useAnalytics({
    dedupeKey: `partner-${partnerId}`,
    screenName: getScreenName(`/partners/${partnerId}/view`, { partnerId, partner: partnerName }),
  });
