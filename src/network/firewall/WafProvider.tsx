import { onlineManager } from '@tanstack/react-query';
import { type ReactNode, useEffect, useState } from 'react';

import { WEB_BASE_URL } from '@/config';
import { Logger } from '@/logging';
import { appState } from '@/platform/app-state';
import { HiddenPage } from '@/platform/hidden-page';

import { WafBridge } from './WafBridge';
import { challengePage } from './challengePage';
import { keepTokenFresh } from './keepTokenFresh';
import { pauseMs } from '../pauseMs';
import { setWafToken } from './wafToken';

const LONGEST_LOAD_MS = 15_000;

/** Acts after the pause, or earlier when the app or the network comes back. */
function atNextChance(pause: number, act: () => void) {
  const timer = setTimeout(act, pause);
  const stopWaiting = [
    appState.onChange((state) => state === 'active' && act()),
    onlineManager.subscribe((isOnline) => isOnline && act()),
  ];
  return () => {
    clearTimeout(timer);
    stopWaiting.forEach((stop) => stop());
  };
}

interface Props {
  challengeJsUrl: string;
  children: ReactNode;
}

/** Keeps a page with the firewall's challenge script, and loads it anew for as long as it doesn't get ready. */
export function WafProvider({ challengeJsUrl, children }: Props) {
  const [loads, setLoads] = useState(1);
  /** In a row. */
  const [failures, setFailures] = useState(0);
  const [state, setState] = useState<'loading' | 'ready' | 'failed'>('loading');
  const [bridge] = useState(() => {
    const newBridge = new WafBridge({
      onShellReady: () => newBridge.loadScript(challengeJsUrl),
      onReady() {
        setState('ready');
        setFailures(0);
      },
      onError(error) {
        Logger.error('waf', 'challenge.js bridge error', error);
        setState((now) => (now === 'ready' ? now : 'failed'));
      },
    });
    return newBridge;
  });

  useEffect(() => {
    switch (state) {
      case 'loading': {
        const timer = setTimeout(() => setState('failed'), LONGEST_LOAD_MS);
        return () => clearTimeout(timer);
      }
      case 'ready':
        return keepTokenFresh(() => bridge.send({ type: 'getToken' }));
      case 'failed':
        return atNextChance(pauseMs(failures + 1), () => {
          setFailures(failures + 1);
          setLoads(loads + 1);
          setState('loading');
        });
    }
  }, [state, loads, failures, bridge]);

  useEffect(
    () => () => {
      bridge.dispose();
      setWafToken(null);
    },
    [bridge],
  );

  return (
    <>
      <HiddenPage
        key={loads}
        ref={(page) => bridge.setPage(page)}
        html={challengePage}
        site={WEB_BASE_URL}
        onMessage={(text) => bridge.handleMessage(text)}
        onGone={() => setState('failed')}
      />
      {children}
    </>
  );
}
