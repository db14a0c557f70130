import { applicationId } from '@/config';
import { appScheme, withoutToken } from '@/links';
import { Logger } from '@/logging';

interface SystemLink {
  path: string;
  /** The link started the app. */
  initial: boolean;
}

/** The toolkit starts a development build by it. The page that it names isn't for the router. */
const isDevelopmentStart = (path: string) => path.startsWith(`${applicationId}://expo-development-client/`);

/** Pages in the system's browser lead back by these, and whoever opened the browser waits for them. */
const isBrowserAnswer = (path: string) =>
  path.startsWith(`${applicationId}://`) || path.includes('account/auth/verify');

const isBareStart = (path: string) => path === `${appScheme}://` || path === `${appScheme}:///`;

/**
 * Where the router goes with a link that the system hands to the app. Links from outside never open a screen by
 * themselves: they wait on the not-found route until the app has decided what they stand for.
 */
export function redirectSystemPath({ path: received, initial }: SystemLink): string | null {
  const path = withoutToken(received);
  Logger.debug('native-intent', 'redirectSystemPath', { path, initial });
  if (initial && isBareStart(path)) return path;
  if (initial && isDevelopmentStart(path)) return `${appScheme}://`;
  if (isBrowserAnswer(path)) return null;
  return `/+not-found?initial=${initial}&systemPath=${encodeURIComponent(path)}`;
}
