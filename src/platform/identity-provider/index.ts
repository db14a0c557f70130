import { createLocalProvider } from './localProvider';
import { signInWindow } from './signInWindow';

export * from './errors';
export type * from './types';

export const identityProvider = createLocalProvider(signInWindow);
