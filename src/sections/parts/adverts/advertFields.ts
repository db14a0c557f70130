import { z } from 'zod';

/** How editors say which adverts a block holds. */
export const advertFields = {
  placement: z.enum(['campaignPages', 'topposts', 'highlights', 'search']),
  keywords: z.string(),
  count: z.number(),
};
