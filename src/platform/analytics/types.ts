export type Properties = Record<string, unknown>;

interface EventContext {
  /** Consent category to what the member decided. */
  consent?: { categoryPreferences: Record<string, boolean> };
  device?: { advertisingId?: string; adTrackingEnabled?: boolean };
}

export interface TrackEvent {
  type: 'track';
  event: string;
  properties?: Properties;
  context?: EventContext;
}

export interface ScreenEvent {
  type: 'screen';
  name: string;
  properties?: Properties;
  context?: EventContext;
}

export interface IdentifyEvent {
  type: 'identify';
  userId?: string;
  traits?: Properties;
  context?: EventContext;
}

export type AnalyticsEvent = TrackEvent | ScreenEvent | IdentifyEvent;

export interface UserInfo {
  userId?: string;
  anonymousId?: string;
  traits?: Properties;
}

/** Something that each event goes through, also those that the client makes itself. It may keep an event waiting. */
export type Step = (event: AnalyticsEvent, user: UserInfo) => AnalyticsEvent | Promise<AnalyticsEvent>;

export interface Destination {
  /** Name by which the analytics service's own settings know it. */
  key: string;
  takes(event: AnalyticsEvent): boolean;
  deliver(event: AnalyticsEvent): unknown;
}

export interface AnalyticsSettings {
  writeKey: string;
  isTalkative: boolean;
  /** Where the client keeps its own state. */
  storage: { get(key: string): Promise<unknown>; set(key: string, value: unknown): Promise<void> };
  /** Comes before all else, the filters of the analytics service's settings among it. */
  firstStep: Step;
  /** In this order, before any destination sees the event. */
  steps: Step[];
  /** Whether the analytics service itself may have the event. */
  mayUpload(event: AnalyticsEvent): boolean;
  /** Each gets the event by itself: one that fails doesn't keep it from the others. */
  destinations: Destination[];
}

/** Every call settles once the client has taken what it was given, which doesn't wait for its way through the steps. */
export interface AnalyticsClient {
  track(name: string, properties: Properties): Promise<void>;
  screen(name: string, properties: Properties): Promise<void>;
  identify(userId: string | undefined, traits: Properties | undefined): Promise<void>;
  /** Takes the place of all that was known of the user. */
  setUser(user: UserInfo & { anonymousId: string }): Promise<void>;
  reset(): Promise<void>;
}

export type CreateAnalyticsClient = (settings: AnalyticsSettings) => AnalyticsClient;
