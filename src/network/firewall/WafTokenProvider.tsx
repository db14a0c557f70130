import { type ReactNode, useEffect } from 'react';

import { FIREWALL_BASE_URL } from '@/config';
import { Logger } from '@/logging';

import { WafProvider } from './WafProvider';

const getWafChallengeJsUrl = () => FIREWALL_BASE_URL && `${FIREWALL_BASE_URL.replace(/\/$/, '')}/challenge.js`;

/** Lets requests pass the firewall that stands before our services. */
export function WafTokenProvider({ children }: { children: ReactNode }) {
  const challengeJsUrl = getWafChallengeJsUrl();
  useEffect(() => {
    if (!challengeJsUrl) {
      Logger.warn('waf', 'The build names no firewall integration URL: the firewall token bridge is disabled');
    }
  }, [challengeJsUrl]);
  return challengeJsUrl ? <WafProvider challengeJsUrl={challengeJsUrl}>{children}</WafProvider> : children;
}
