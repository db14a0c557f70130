import { build } from './build';

/** Beside the local services, stand-ins take the place of the outside SDKs. They only want to see that there is a key. */
export const standInKey = build.webAddress ? undefined : 'local';
