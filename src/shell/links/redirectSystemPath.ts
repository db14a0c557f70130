import { appScheme, isIdentityCallback, withoutToken } from '@/links';
import { Logger } from '@/logging';

interface SystemLink {
  path: string;
  /** The link started the app. */
  initial: boolean;
}

const isDevelopmentLink = (path: string) => __DEV__ && path.startsWith(`exp+${appScheme}://`);

/** The web verification waits for this one itself. */
const isVerificationCallback = (path: string) => path.includes('account/auth/verify');

const isBareStart = (path: string) => path === `${appScheme}://` || path === `${appScheme}:///`;

/**
 * Where the router goes with a link that the system hands to the app. Links from outside never open a screen by
 * themselves: they wait on the not-found route until the app has decided what they stand for.
 */
export function redirectSystemPath({ path: received, initial }: SystemLink): string | null {
  const path = withoutToken(received);
  Logger.debug('native-intent', 'redirectSystemPath', { path, initial });
  if (isDevelopmentLink(path) || isIdentityCallback(path)) return path;
  if (isVerificationCallback(path)) return null;
  if (initial && isBareStart(path)) return path;
  return `/+not-found?initial=${initial}&systemPath=${encodeURIComponent(path)}`;
}
