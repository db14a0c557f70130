/** What covers the app from the tap on its icon until the member is known. */
export interface Splash {
  /** Nothing else hides it from here on. */
  keep(): void;
  hide(): void;
}
