import { z } from 'zod';

import { type PayloadListResponse, useGetPayloadCMS } from '@/data';

const ActionsSchema = z.object({ actions: z.array(z.object({ subdomain: z.string(), action: z.string() })) });

const readActions = ({ docs }: PayloadListResponse) => ActionsSchema.safeParse(docs[0]).data?.actions ?? [];

/** What editors want to happen with a perk beside the usual, such as "open-in-app". */
export function useCustomAction(subdomain: string | undefined) {
  const { data: actions, isLoading } = useGetPayloadCMS({ collectionSlug: 'custom-benefit-actions', select: readActions });
  return { isLoading, customAction: actions?.find((entry) => entry.subdomain === subdomain)?.action };
}
