export { useAppStatsStore } from './appStatsStore';
export { Logger } from './logger';
export { Sentry, navigationIntegration } from './sentry';
export { reportable, withoutQueries, withoutQuery } from './withoutQueries';
