import type { ContentInfoContext } from '@/links';

const isTrue = (value: string | undefined) => value === 'true';

function personalisation(context: ContentInfoContext, isSignedIn: boolean) {
  if (!isTrue(context.personalised)) return [];
  const hasConsent = isTrue(context.consentedToBloomreach);
  const isForVisitors = !isSignedIn && isTrue(context.showToAnonymousUsers);
  return [
    'This content was served in a personalised section.',
    `You have ${hasConsent ? '' : 'not '}consented to personalised content.`,
    ...(isForVisitors ? ['You are anonymous, and this section is configured to show to anonymous users.'] : []),
  ];
}

function service({ source, recommendationId, feedName, feedFilters }: ContentInfoContext) {
  switch (source) {
    case 'bloomreach':
      return ['This content was served by Bloomreach.', `The recommendationId was ${recommendationId}.`];
    case 'feed': {
      const filters = feedFilters ? `with filters "${feedFilters}" applied` : 'no filters were applied';
      return ['This content was served by a feed.', `The feed used was "${feedName}", ${filters}.`];
    }
    default:
      return [];
  }
}

/** Why a benefit stands where it does. */
export const benefitReasons = (context: ContentInfoContext, isSignedIn: boolean) => [
  ...personalisation(context, isSignedIn),
  ...service(context),
];

/** Why an advert, or what fills its place, stands where it does. */
export function placementReasons({ isBackfill, count, placementType, keywords }: ContentInfoContext) {
  const request = `${count} "${placementType}" placements using keywords "${keywords}".`;
  if (isBackfill === 'false') {
    return ['This placement was served by Kevel.', `The placement was returned from a request for ${request}`];
  }
  return [
    'This placement was served by the Content API (v1).',
    'This placement is a backfill, it was served because Kevel returned fewer placements than the number requested.',
    `The request was for ${request}`,
  ];
}
