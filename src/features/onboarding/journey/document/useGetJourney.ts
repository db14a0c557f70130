import { GO_ON_WITHOUT_MS } from '@/config';
import { type PayloadListResponse, readGood, stageOfPage, useGetPayloadCMS } from '@/data';
import { useIsOverdue } from '@/design-system';

import { JourneyDocumentSchema } from './journeyDocument';
import { leadsOn } from './steps';

const stepsOf = ({ docs }: PayloadListResponse) =>
  (readGood(docs[0], JourneyDocumentSchema)?.screens ?? []).filter(leadsOn);

/**
 * The steps that editors laid out for the member's region. Without any, `obstacle` says why: there are none, or they
 * can't be had at the moment.
 */
export function useGetJourney() {
  const document = useGetPayloadCMS({
    collectionSlug: 'app-journeys',
    params: { where: { 'identifier.slug': { equals: 'app-onboarding' } } },
    select: stepsOf,
  });
  const { data: steps, error, isPaused } = document;
  const isSilent = useIsOverdue(steps === undefined, GO_ON_WITHOUT_MS.journey);
  if (steps && steps.length > 0) return { steps };
  if (steps || (stageOfPage(document) === 'unreachable' && !isPaused)) return { obstacle: 'none' as const, error };
  return { obstacle: isPaused || isSilent ? ('out-of-reach' as const) : undefined };
}
