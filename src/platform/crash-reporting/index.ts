import { record } from '@/platform/stand-in';
import type { CrashReporting } from './types';

export type { CaptureContext } from './types';

const SERVICE = 'crash reporting';

const describe = (error: unknown) =>
  error instanceof Error ? { name: error.name, message: error.message, stack: error.stack } : { error };

export const crashReporting: CrashReporting = {
  start: (options) => record(SERVICE, 'start', options),
  setTags: (tags) => record(SERVICE, 'tags', tags),
  setUser: (user) => record(SERVICE, 'setUser', user),
  captureException: (error, context) => record(SERVICE, 'captureException', { ...describe(error), ...context }),
  captureEvent: (event) => record(SERVICE, 'captureEvent', event),
  captureMessage: (message, context) => record(SERVICE, 'captureMessage', { message, context }),
  logger: { error: (message, attributes) => record(SERVICE, 'error line', { message, ...attributes }) },
  wrap: (component) => component,
  startSpan: (_, callback) => callback(),
  navigationIntegration: { registerNavigationContainer: () => {} },
};
