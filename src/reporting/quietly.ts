import { Logger } from '@/logging';

const warn = (service: string, error: unknown) => Logger.warn(service, 'The service is out of order', error);

/** Calls an outside service. The app goes on when it's missing or fails; nobody may wait for one that stays silent. */
export async function quietly(service: string, call: () => unknown) {
  try {
    await call();
  } catch (error) {
    warn(service, error);
  }
}

/** The same for a call that gives the function which ends it. */
export function listenQuietly(service: string, listen: () => () => void) {
  try {
    return listen();
  } catch (error) {
    warn(service, error);
    return () => {};
  }
}
