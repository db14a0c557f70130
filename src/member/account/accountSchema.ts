import { z } from 'zod';

/** What makes an account of an answer, or of what the phone has stored. Everything else may be missing. */
export const AccountSchema = z.looseObject({
  id: z.string(),
  name: z.string().nullish(),
  state: z.enum(['Anon', 'Registered', 'PartRegistered', 'Verified', 'Expired']),
});
