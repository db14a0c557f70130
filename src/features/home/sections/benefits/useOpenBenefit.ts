import { useRouter } from 'expo-router';

import type { FeedItem } from '@/data';

/** Opens the brand's page at a benefit. A card that is still loading does nothing, one without a brand only reports. */
export function useOpenBenefit() {
  const router = useRouter();
  return ({ benefit, partner }: FeedItem, report: (linkDestination: string) => void) => {
    if (!benefit) return;
    report(`/partners/${partner?.id ?? ''}/view?benefitId=${benefit.id}`);
    if (partner) router.push({ pathname: '/partners/[id]/view', params: { id: partner.id, benefitId: benefit.id } });
  };
}
