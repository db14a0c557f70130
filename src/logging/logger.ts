import { ReanimatedLogLevel, configureReanimatedLogger } from 'react-native-reanimated';

import { isLoggerEnabled } from '@/config';
import { registerStorageFailure } from '@/storage';

import { Sentry } from './sentry';

type Level = 'debug' | 'info' | 'warn' | 'error';
type Data = object | null;

const BREADCRUMB_LOG_LEVELS = ['info', 'warn', 'error'] as const;

const isErrorInProduction = (level: Level) => level === 'error' && !__DEV__;

function attributesOf(category: string, data: Data | undefined) {
  if (!data) return { category };
  if (data instanceof Error) return { errorMessage: data.message, cause: data.cause, category };
  return { ...data, category };
}

/** Takes the hook, screen or service that reports, a message, and what helps to understand it. */
const log = (level: Level) => (category: string, message: string, data?: unknown) => {
  const details = typeof data === 'object' ? data : data === undefined ? undefined : { value: data };
  const isPrinted =
    (isLoggerEnabled || isErrorInProduction(level)) && BREADCRUMB_LOG_LEVELS.some((printed) => printed === level);
  if (isPrinted) {
    const text = `[${category}] ${message}`;
    // Looked up at each call: a silenced console stays silent.
    if (details) console[level](text, details instanceof Error ? details : { ...details });
    else console[level](text);
  }
  if (level === 'error') Sentry.logger.error(message, attributesOf(category, details));
};

export const Logger = {
  initialize() {
    if (!isLoggerEnabled) BREADCRUMB_LOG_LEVELS.forEach((level) => (console[level] = () => {}));
    configureReanimatedLogger({ level: ReanimatedLogLevel.warn, strict: false });
    registerStorageFailure((error) => Logger.error('storage', 'The device keeps nothing that it is given', error));
  },
  debug: log('debug'),
  info: log('info'),
  warn: log('warn'),
  error: log('error'),
};
