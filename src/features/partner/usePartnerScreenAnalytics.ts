import { getScreenName, useAnalytics } from '@/reporting';

export type TrackImpression = ReturnType<typeof useAnalytics>['trackImpression'];

/** Reports what is seen on a partner's page once for each visit. */
export const usePartnerScreenAnalytics = ({ partnerId, partnerName }: { partnerId: string; partnerName?: string }) =>
  useAnalytics({
    dedupeKey: `partner-${partnerId}`,
    screenName: getScreenName(`/partners/${partnerId}/view`, { partnerId, partner: partnerName }),
  });
