export type FlagValue = boolean | string | number | null | object;

/** Whom the flag service decides for. */
export interface FlagContext {
  id: string;
  isAnonymous: boolean;
  attributes: Record<string, string | boolean>;
}

export interface FeatureFlags {
  /** Undefined while the service doesn't know the flag. */
  get(key: string): FlagValue | undefined;
  all(): Record<string, FlagValue>;
  /** Calls the listener when any value changes; gives the function that ends this. */
  onChange(listener: () => void): () => void;
  identify(context: FlagContext): Promise<void>;
  /** From here on changes arrive by themselves. */
  startStreaming(): void;
  /** Counts something for an experiment. */
  track(metric: string): void;
}
