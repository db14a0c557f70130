/** What the attribution service knows of a link. Campaign parameters are among the fields that aren't named here. */
export interface AttributionData {
  /** The place in the app: a path or an address. */
  deep_link_value?: string;
  /** The attribution link itself. */
  link?: string;
  campaign?: string;
  media_source?: string;
  [field: string]: unknown;
}

export interface DeepLinkResult {
  /** "NOT_FOUND" when the link belongs to nobody. */
  deepLinkStatus: string;
  data?: AttributionData;
}

export interface InstallResult {
  /** Only "success" says something. */
  status: string;
  data?: AttributionData;
}

export interface Attribution {
  /** A link that was opened while the app is installed. Gives the function that ends this. */
  onDeepLink(listener: (result: DeepLinkResult) => void): () => void;
  /** What led to the install; comes at every start, the first of them included. */
  onInstallConversionData(listener: (result: InstallResult) => void): () => void;
  /** Register the listeners first: what comes in before them is lost. */
  start(options: { devKey: string; isTalkative: boolean }): Promise<void>;
  /** The service then doesn't read by which name advertisers know the phone. */
  disableAdvertisingIdentifier(isDisabled: boolean): void;
  /** The service then counts the phone without knowing it again. */
  anonymizeUser(isAnonymous: boolean): void;
  setCustomerUserId(id: string): void;
  logEvent(name: string, properties: Record<string, unknown>): Promise<void>;
}
