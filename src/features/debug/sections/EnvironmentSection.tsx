import { environmentName, isLoggerEnabled, isSentryEnabled, sentrySampleRate } from '@/config';

import { DebugItem, DebugTitle } from '../pieces';

export const EnvironmentSection = () => (
  <>
    <DebugTitle>Environment variables</DebugTitle>
    <DebugItem label="Environment" value={environmentName} />
    <DebugItem label="Logger enabled" value={String(isLoggerEnabled)} />
    <DebugItem label="Sentry enabled" value={String(isSentryEnabled)} />
    <DebugItem label="Sentry sample rate" value={sentrySampleRate} />
  </>
);
