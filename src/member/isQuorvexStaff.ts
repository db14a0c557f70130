import { STAFF_EMAIL_DOMAIN } from '@/config';

/** Decides only what is shown. Accounts for app store reviews live in the same domain and see what members see. */
export const isQuorvexStaff = (email?: string | null): boolean =>
  Boolean(email?.endsWith(`@${STAFF_EMAIL_DOMAIN}`)) && !email?.includes('apple');
