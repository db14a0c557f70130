/** Everything that the control addresses can show and set, and that a reset puts back. */
export interface State {
  /** By short name ("ada"). */
  members: Record<string, MemberState>;
  /** Fields laid over the anonymous account. */
  visitor: Record<string, unknown>;
  flags: Record<string, boolean | string>;
  /** Benefits that only appear in their partner's list when named here, such as "110f". */
  extraBenefits: string[];
  tokens: { seconds: number };
  device: DeviceState;
}

export interface MemberState {
  /** The account as the account service answers it. */
  account: Record<string, unknown>;
  /** The next sign-in creates the account. */
  isNew: boolean;
  /** May join the graduate membership. */
  eligible: boolean;
  saved: SavedItem[];
  /** Identifiers of the giveaways that the member has entered. */
  entered: string[];
  /** Identifiers of the partners whose petition or vote the member has joined. */
  signed: string[];
}

export interface SavedItem {
  id: string;
  type: 'PERK' | 'OFFER' | 'BRAND' | 'USER';
  createdAt: string;
  channel?: string;
  subdomain?: string;
  region?: string;
  isBoosted?: boolean;
  partnerId?: string;
  isAutoSaved?: boolean;
}

/** How the stand-ins of the phone's facilities and of outside services behave. */
export interface DeviceState {
  consent: null | boolean | Record<string, boolean>;
  tracking: 'undetermined' | 'granted' | 'denied';
  push: 'undetermined' | 'granted' | 'denied';
  pushToken: string;
  photos: 'undetermined' | 'granted' | 'denied';
  camera: 'undetermined' | 'granted' | 'denied';
  review: boolean | 'fails';
  update: 'none' | 'available' | 'downloading' | 'pending' | 'check-error' | 'download-error';
  clipboard: 'works' | 'fails';
  opener: 'works' | 'fails';
  launchLink: string | null;
  marketing: { configured: boolean; blocks: Record<string, unknown> };
}
