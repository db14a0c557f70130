import { build } from './build';
import { keys } from './keys';

/** Prints log lines to the console, and lets outside SDKs be talkative. Off in what members get. */
export const isLoggerEnabled = build.logging === 'on';

export const isSentryEnabled = Boolean(keys.crashReportingDsn);

export const isUxCamEnabled = true;

/** Where crash reports say that they come from. */
export const environmentName = 'production';

/** Share of the errors that are reported. */
export const sentrySampleRate = 0.15;
