import { MARKETPLACE_CONTENT_API_BASE_URL } from '@/config';
import { useGetBenefit, useGetPartner } from '@/data';
import { useIsSignedIn } from '@/identity';
import { useAuthStore } from '@/member';

import type { ContentInfoContext } from '@/links';
import { formatDate } from './formatDate';
import { BulletPoints, ContentInfoSheet, InfoCard, Row } from './pieces';
import { benefitReasons } from './reasons';

export function BenefitContentInfo({ benefitId, context }: { benefitId?: string; context: ContentInfoContext }) {
  const region = useAuthStore((state) => state.userRegion);
  const isSignedIn = useIsSignedIn();
  const { data: benefit } = useGetBenefit({ benefitId });
  const { data: partner } = useGetPartner({ partnerId: benefit?.partnerId });
  const market = `${MARKETPLACE_CONTENT_API_BASE_URL}/${region}`;
  return (
    <ContentInfoSheet
      subtitle="About this benefit"
      data={{
        context,
        benefit: { data: benefit, source: `${market}/benefits/${benefitId ?? ''}` },
        partner: { data: partner, source: `${market}/partners/${benefit?.partnerId ?? ''}` },
      }}
    >
      <InfoCard title="Why are you seeing this?">
        <BulletPoints points={benefitReasons(context, isSignedIn)} />
      </InfoCard>
      <InfoCard title="Benefit information">
        <Row label="Name" value={benefit?.displayName} />
        <Row label="Type" value={benefit?.type} />
        <Row label="Subdomain" value={benefit?.content.subdomain} />
        <Row label="Partner" value={partner?.displayName} />
        <Row label="Starts on" value={formatDate(benefit?.startDate)} />
        <Row label="Expires" value={formatDate(benefit?.endDate)} />
        <Row label="Id" value={benefit?.id} isLast />
      </InfoCard>
    </ContentInfoSheet>
  );
}
