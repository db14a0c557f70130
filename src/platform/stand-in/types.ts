/** How the stand-ins behave: what the local services' control page shows and sets. */
export interface StandInState {
  flags: Record<string, boolean | string>;
  device: {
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
  };
}

export interface CallRecord {
  service: string;
  call: string;
  args: unknown;
}
