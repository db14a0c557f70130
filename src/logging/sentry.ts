import type { ComponentType } from 'react';

import { appOwner, appSlug, environmentName, isLoggerEnabled, isSentryEnabled, keys, sentrySampleRate } from '@/config';
import { type CaptureContext, crashReporting } from '@/platform/crash-reporting';
import { updates } from '@/platform/updates';

import { useAppStatsStore } from './appStatsStore';
import { reportable } from './withoutQueries';

/** Names the running over-the-air update on every report, with the page on which the update service shows it. */
function updateTags(): Record<string, string | boolean> {
  const { updateId, isEmbedded, updateGroup } = updates.running;
  const page = `https://expo.dev/accounts/${appOwner ?? '[account]'}/projects/${appSlug ?? '[project]'}/updates/`;
  return {
    'expo-update-id': updateId ?? 'embedded',
    'expo-is-embedded-update': isEmbedded,
    ...(updateGroup && { 'expo-update-group-id': updateGroup, 'expo-update-debug-url': page + updateGroup }),
    ...(!updateGroup && isEmbedded && { 'expo-update-debug-url': 'not applicable for embedded updates' }),
  };
}

/** Crash reporting, as the rest of the app sees it. */
export const Sentry = {
  initialize() {
    if (!isSentryEnabled || !keys.crashReportingDsn) return;
    crashReporting.start({
      dsn: keys.crashReportingDsn,
      environment: environmentName,
      sampleRate: sentrySampleRate,
      tracesSampleRate: 0.005,
      profilesSampleRate: 0,
      isTalkative: isLoggerEnabled,
      clean: reportable,
    });
    crashReporting.setTags(updateTags());
  },
  logger: crashReporting.logger,
  wrapApp: <Props extends Record<string, unknown>>(component: ComponentType<Props>) =>
    isSentryEnabled ? crashReporting.wrap(component) : component,
  /** Takes the member's web-safe identifier, or nothing when they have gone. */
  setUser(id?: string) {
    if (isSentryEnabled) crashReporting.setUser(id ? { id } : null);
  },
  registerNavigationContainer(container: unknown) {
    if (isSentryEnabled) crashReporting.navigationIntegration.registerNavigationContainer(container);
  },
  captureException(error: unknown, context?: CaptureContext) {
    if (!isSentryEnabled) return;
    crashReporting.captureException(error, context);
    useAppStatsStore.getState().recordLastTimeRecordedError();
  },
  captureEvent: crashReporting.captureEvent,
  captureMessage: crashReporting.captureMessage,
  startSpan: <Result>(options: { name: string; op?: string }, callback: () => Result) =>
    isSentryEnabled ? crashReporting.startSpan(options, callback) : callback(),
};

export const { navigationIntegration } = crashReporting;
