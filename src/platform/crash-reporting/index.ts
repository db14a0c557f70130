import { record } from '@/platform/stand-in';
import type { CrashReporting, StartOptions } from './types';

export type { CaptureContext } from './types';

let clean: StartOptions['clean'] = (report) => report;

const report = (call: string, args: unknown) => record('crash reporting', call, clean(args));

const describe = (error: unknown) =>
  error instanceof Error ? { name: error.name, message: error.message, stack: error.stack } : { error };

export const crashReporting: CrashReporting = {
  start(options) {
    ({ clean } = options);
    report('start', options);
  },
  setTags: (tags) => report('tags', tags),
  setUser: (user) => report('setUser', user),
  captureException: (error, context) => report('captureException', { ...describe(error), ...context }),
  captureEvent: (event) => report('captureEvent', event),
  captureMessage: (message, context) => report('captureMessage', { message, context }),
  logger: { error: (message, attributes) => report('error line', { message, ...attributes }) },
  wrap: (component) => component,
  startSpan: (_, callback) => callback(),
  navigationIntegration: { registerNavigationContainer: () => {} },
};
