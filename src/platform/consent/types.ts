export interface ServiceDecision {
  /** Identifier of the service in the consent platform's rule set. */
  templateId: string;
  status: boolean;
}

export interface ConsentStatus {
  /** Whether the member still has to be asked. */
  shouldCollectConsent: boolean;
  consents: ServiceDecision[];
}

export interface BannerButton {
  type: 'acceptAll' | 'more';
  textColor: string;
  backgroundColor: string;
  cornerRadius: number;
}

export interface ConsentPlatform {
  configure(options: { ruleSetId: string; defaultLanguage: string }): Promise<void>;
  /** Fails while the platform isn't ready. */
  getStatus(): Promise<ConsentStatus>;
  changeLanguage(language: string): Promise<void>;
  /** Shows the question in the middle of the screen, a button on each row, and waits for the member's decisions. */
  showFirstLayer(buttons: BannerButton[]): Promise<ServiceDecision[]>;
}
