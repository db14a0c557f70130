import { Logger } from '@/logging';
import { opener } from '@/platform/opener';

/** The member can press again, so a failure is only logged. */
export const openOutside = (address: string) =>
  void opener.open(address).catch((error: unknown) => Logger.error('openOutside', 'The page did not open', error));
