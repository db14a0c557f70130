export interface SessionReplay {
  /** Records what happens on the screen, in schematic form. */
  start(appKey: string): Promise<void>;
  /** Ends the recording; none begins by itself until the next start. */
  stop(): Promise<void>;
  tagScreenName(name: string): void;
  setUserIdentity(id: string): void;
  /** Takes the reference to a view, which then stays out of every recording. */
  occludeSensitiveView(view: unknown): void;
}
