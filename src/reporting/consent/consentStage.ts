import { usePrivacyStore } from './privacyStore';

let start = () => {};

/** Settles once this start-up's questions of privacy are answered. No event leaves the phone before. */
export const consentStageStarted = new Promise<void>((resolve) => (start = resolve));

export const startConsentStage = () => start();

/** For services that report by themselves as soon as they run. Whoever was asked at an earlier start needn't wait. */
export async function memberWasAsked() {
  if (usePrivacyStore.getState().appTrackingGranted === undefined) await consentStageStarted;
}
