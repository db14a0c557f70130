export interface Clipboard {
  /** Fails when the text could not be copied. */
  copy(text: string): Promise<void>;
}
