import { build } from './build';

// Beside the local services the outside SDKs are stand-ins, which only want to see that a key is there.
const local = build.webAddress ? undefined : 'local';

/** Keys of the outside services. A missing one leaves its service off. */
export const keys = {
  crashReportingDsn: build.crashReportingDsn ?? local,
  analytics: build.analyticsKey ?? local,
  attribution: build.attributionKey ?? local,
  flags: build.flagsKey ?? local,
  consentRuleSet: build.consentRuleSet ?? local,
  marketingAddress: build.marketingAddress ?? local,
  marketingProject: build.marketingProject ?? local,
  marketingToken: build.marketingToken ?? local,
  sessionReplay: build.sessionReplayKey ?? local,
};
