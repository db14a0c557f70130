import { CONTENT_API_BASE_URL, MARKETPLACE_CONTENT_API_BASE_URL, WEB_BASE_URL } from '@/config';
import { buildFallbackPostsPathForKeywords, useGetBenefit, useGetPlacementContent, useGetPost } from '@/data';
import { useAuthStore } from '@/member';

import type { ContentInfoContext } from '@/links';
import { formatDate } from './formatDate';
import { BulletPoints, ContentInfoSheet, InfoCard, Row } from './pieces';
import { placementReasons } from './reasons';

function requestOf({ isBackfill, placementType, keywords, count }: ContentInfoContext) {
  return isBackfill === 'false'
    ? `${CONTENT_API_BASE_URL}/users/placements/${placementType}?keywords=${keywords}&count=${count}`
    : `${CONTENT_API_BASE_URL}/${buildFallbackPostsPathForKeywords(keywords)}`;
}

export function PlacementContentInfo({
  placementId = '',
  context,
}: {
  placementId?: string;
  context: ContentInfoContext;
}) {
  const region = useAuthStore((state) => state.userRegion);
  const { data: content } = useGetPlacementContent({ placementId });
  const { data: post } = useGetPost({ postId: placementId });
  const { data: benefit } = useGetBenefit({ benefitId: content?.benefitId });
  const market = `${MARKETPLACE_CONTENT_API_BASE_URL}/${region}`;
  const { adId, priorityId, flightId, ...rest } = context;
  const isAdvert = Boolean(adId || priorityId || flightId);
  return (
    <ContentInfoSheet
      subtitle="About this placement"
      data={{
        context: { ...rest, source: requestOf(context) },
        placement: { data: isAdvert ? { adId, priorityId, flightId } : undefined },
        placementContent: {
          data: content,
          source: `${WEB_BASE_URL}/resources/api/${region}/placements/${placementId}/content`,
        },
        post: { data: post, source: `${market}/posts/${placementId}` },
        benefit: { data: benefit, source: `${market}/benefits/${content?.benefitId ?? ''}` },
      }}
    >
      <InfoCard title="Why are you seeing this?">
        <BulletPoints points={placementReasons(context)} />
      </InfoCard>
      <InfoCard title="Placement information">
        <Row label="Flight id" value={flightId} />
        <Row label="Priority Id" value={priorityId} />
        <Row label="Ad Id" value={adId} />
        <Row label="Content id" value={placementId} isLast />
      </InfoCard>
      <InfoCard title="Content information">
        <Row label="Name" value={content?.name} />
        <Row label="Type" value={content?.type} />
        <Row label="Partner" value={content?.partnerName} />
        <Row label="Starts on" value={formatDate(post?.startDate)} />
        <Row label="Expires" value={formatDate(post?.endDate)} />
        <Row label="Associated benefit" value={content?.benefitId} isLast />
      </InfoCard>
      {benefit && (
        <InfoCard title="Associated benefit">
          <Row label="Name" value={benefit.displayName} />
          <Row label="Type" value={benefit.type} />
          <Row label="Subdomain" value={benefit.content.subdomain} />
          <Row label="Starts on" value={formatDate(benefit.startDate)} />
          <Row label="Expires" value={formatDate(benefit.endDate)} isLast />
        </InfoCard>
      )}
    </ContentInfoSheet>
  );
}
