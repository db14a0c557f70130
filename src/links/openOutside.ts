import { Logger } from '@/logging';
import { opener } from '@/platform/opener';

/** Opens the browser, or the app that is registered for the address. The member can press again: failures are logged. */
export const openOutside = (address: string) =>
  void opener.open(address).catch((error: unknown) => Logger.error('openOutside', 'The page did not open', error));
