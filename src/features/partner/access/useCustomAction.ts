import { z } from 'zod';

import { type PayloadListResponse, useGetPayloadCMS } from '@/data';

import { isFirstFetch } from '../loading/fetchStates';

const ActionsSchema = z.object({ actions: z.array(z.object({ subdomain: z.string(), action: z.string() })) });

const readActions = ({ docs }: PayloadListResponse) => ActionsSchema.safeParse(docs[0]).data?.actions ?? [];

/** What editors want to happen with a perk beside the usual, such as "open-in-app". */
export function useCustomAction(subdomain: string | undefined) {
  const query = useGetPayloadCMS({ collectionSlug: 'custom-benefit-actions', select: readActions });
  const customAction = query.data?.find((entry) => entry.subdomain === subdomain)?.action;
  // No code has to wait for it longer than one try takes, nor to go when another card asks again.
  return { customAction, isLoading: isFirstFetch(query) && query.failureCount === 0 };
}
