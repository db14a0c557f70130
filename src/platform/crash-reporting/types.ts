import type { ComponentType } from 'react';

export interface CaptureContext {
  tags?: Record<string, string | number | boolean | undefined>;
  extra?: Record<string, unknown>;
}

export type Severity = 'fatal' | 'error' | 'warning' | 'log' | 'info' | 'debug';

export interface StartOptions {
  dsn: string;
  environment: string;
  sampleRate: number;
  tracesSampleRate: number;
  profilesSampleRate: number;
  isTalkative: boolean;
  /** What all that leaves the phone goes through. */
  clean<Report>(report: Report): Report;
}

export interface CrashReporting {
  /** Starts with navigation timing, console errors, native frames, structured logs and the user's own data. */
  start(options: StartOptions): void;
  setTags(tags: Record<string, string | boolean>): void;
  setUser(user: { id: string } | null): void;
  captureException(error: unknown, context?: CaptureContext): void;
  captureEvent(event: { message: string; tags?: CaptureContext['tags'] }): void;
  captureMessage(message: string, levelOrContext?: Severity | CaptureContext): void;
  logger: { error(message: string, attributes?: Record<string, unknown>): void };
  /** Puts a crash boundary and measurements around the root component. */
  wrap<Props extends Record<string, unknown>>(component: ComponentType<Props>): ComponentType<Props>;
  startSpan<Result>(options: { name: string; op?: string }, callback: () => Result): Result;
  navigationIntegration: { registerNavigationContainer(container: unknown): void };
}
