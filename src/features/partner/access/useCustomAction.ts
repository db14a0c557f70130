import { z } from 'zod';

import { type PayloadListResponse, listOfGood, readGood, useGetPayloadCMS } from '@/data';

const ActionSchema = z.object({ subdomain: z.string(), action: z.string() }).describe('custom action');
const CustomBenefitActions = z.object({ actions: listOfGood(ActionSchema) }).describe('list of custom actions');

const readActions = ({ docs }: PayloadListResponse) => readGood(docs[0], CustomBenefitActions)?.actions ?? [];

/**
 * What editors want to happen with a perk beside the usual, such as "open-in-app". It matters only when the member
 * presses the perk's button, so nothing waits for it.
 */
export function useCustomAction(subdomain: string | undefined) {
  const { data } = useGetPayloadCMS({ collectionSlug: 'custom-benefit-actions', select: readActions });
  return data?.find((entry) => entry.subdomain === subdomain)?.action;
}
