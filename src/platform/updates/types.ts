/** State of the service that replaces the app's scripts over the air. */
export interface UpdatesState {
  isChecking: boolean;
  checkError?: Error;
  isUpdateAvailable: boolean;
  isDownloading: boolean;
  downloadError?: Error;
  /** Fetched, and waiting for the next start. */
  isUpdatePending: boolean;
}

export interface Updates {
  /** What runs now. */
  running: {
    runtimeVersion: string;
    /** Absent while the scripts run that came with the installed app. */
    updateId?: string;
    isEmbedded: boolean;
    /** Group of the running update, when its manifest names one. */
    updateGroup?: string;
  };
  useState(): UpdatesState;
  /** Tells whether an update is available. */
  check(): Promise<boolean>;
  fetch(): Promise<void>;
  /** Starts the app's scripts anew, on the newest fetched update. */
  reload(): Promise<void>;
}
