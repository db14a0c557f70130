import type { ComponentType } from 'react';

export type LogLevel = 'ERROR' | 'VERBOSE';

export interface MarketingSettings {
  address: string;
  projectToken: string;
  authorizationToken: string;
  /** Writes the bodies of all requests to the device's log, the member's data and tokens among them. */
  isTalkative: boolean;
}

export interface OpenedPush {
  action: 'app' | 'deeplink' | 'web';
  url?: string;
  additionalData?: Record<string, unknown>;
}

export interface InAppMessageHappening {
  event: 'shown' | 'click' | 'close' | 'error';
  message?: { id?: string; type?: string; variantId?: string | number };
  button?: { text?: string; url?: string };
  /** Whether the member closed the message by hand. */
  interaction?: boolean;
}

/** Content made for one member, which the platform draws itself. */
export interface ContentBlock {
  id?: string;
  name?: string;
  [field: string]: unknown;
}

export interface ContentBlockAction {
  type?: string;
  name?: string;
  url?: string;
}

/** Tells what happens in a place for content; following links and counting is left to the app. */
export interface ContentBlockPlaceholderProps {
  placeholderId: string;
  onShown(block: ContentBlock): void;
  onNoneFound(): void;
  onActionClicked(block: ContentBlock, action: ContentBlockAction): void;
  onCloseClicked(block: ContentBlock): void;
  onError(block: ContentBlock | undefined, message: string): void;
}

export type ContentBlockEvent =
  | { kind: 'shown' | 'close'; placeholderId: string; contentBlock: ContentBlock }
  | { kind: 'click'; placeholderId: string; contentBlock: ContentBlock; action: Required<ContentBlockAction> }
  | { kind: 'error'; placeholderId: string; contentBlock: ContentBlock; errorMessage: string };

export interface Marketing {
  setLogLevel(level: LogLevel): Promise<void>;
  isConfigured(): Promise<boolean>;
  configure(settings: MarketingSettings): Promise<void>;
  /** Ends all that it does, forgets the customer and takes the phone off the list for pushes, until it's configured. */
  stop(): Promise<void>;
  identifyCustomer(ids: Record<string, string>, properties: Record<string, unknown>): Promise<void>;
  anonymize(): Promise<void>;
  trackEvent(name: string, properties: Record<string, unknown>): Promise<void>;
  trackContentBlock(event: ContentBlockEvent): Promise<void>;
  /** Asks for the system's permission to show pushes. */
  requestPushAuthorization(): Promise<boolean>;
  /** One listener at a time. The last push that was opened before there was one still reaches it. */
  onPushOpened(listener: (push: OpenedPush) => void): () => void;
  /** One listener at a time; the platform goes on showing and counting its messages itself. */
  onInAppMessage(listener: (happening: InAppMessageHappening) => void): void;
  ContentBlockPlaceholder: ComponentType<ContentBlockPlaceholderProps>;
}
