import { build } from './build';
import { standInKey } from './standInKey';

/** Keys of the outside services. A missing one leaves its service off. */
export const keys = {
  crashReportingDsn: build.crashReportingDsn ?? standInKey,
  analytics: build.analyticsKey ?? standInKey,
  attribution: build.attributionKey ?? standInKey,
  flags: build.flagsKey ?? standInKey,
  consentRuleSet: build.consentRuleSet ?? standInKey,
  marketingAddress: build.marketingAddress ?? standInKey,
  marketingProject: build.marketingProject ?? standInKey,
  marketingToken: build.marketingToken ?? standInKey,
  sessionReplay: build.sessionReplayKey ?? standInKey,
};
