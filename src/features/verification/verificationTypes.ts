import type { Href } from 'expo-router';

/** "aborted" and "error" are the app's own words, the others those of the verification pages. */
export type VerificationStatus = 'success' | 'failure' | 'in-progress' | 'aborted' | 'error';

export interface VerificationResult {
  status: VerificationStatus;
  /** Where the pages send the member next. */
  redirect?: Href;
}
