import * as SentrySdk from '@sentry/react-native';

import type { CrashReporting } from './types';

export type { CaptureContext } from './types';

const navigationIntegration = SentrySdk.reactNavigationIntegration({ enableTimeToInitialDisplay: true });

/** One that didn't start is left alone: its phone's side may be broken. */
let isRunning = false;

export const crashReporting: CrashReporting = {
  start({ isTalkative, clean, ...options }) {
    SentrySdk.init({
      ...options,
      debug: isTalkative,
      integrations: [SentrySdk.consoleLoggingIntegration({ levels: ['error'] }), navigationIntegration],
      enableNativeFramesTracking: true,
      enableLogs: true,
      sendDefaultPii: true,
      beforeSend: clean,
      beforeSendTransaction: clean,
      beforeSendLog: clean,
      beforeBreadcrumb: clean, // the phone's own side gets them at once
    });
    isRunning = true;
  },
  setTags(tags) {
    if (isRunning) SentrySdk.getCurrentScope().setTags(tags);
  },
  setUser(user) {
    if (isRunning) SentrySdk.setUser(user);
  },
  captureException: SentrySdk.captureException,
  captureEvent: SentrySdk.captureEvent,
  captureMessage: SentrySdk.captureMessage,
  logger: SentrySdk.logger,
  wrap: SentrySdk.wrap,
  startSpan: SentrySdk.startSpan,
  navigationIntegration: {
    registerNavigationContainer(container) {
      if (isRunning) navigationIntegration.registerNavigationContainer(container);
    },
  },
};
