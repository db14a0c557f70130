import { useSyncExternalStore } from 'react';

import { appState } from '@/platform/app-state';

const MINUTE_MS = 60_000;

const watchers = new Set<() => void>();
let stop: (() => void) | undefined;

function start() {
  const tell = () => watchers.forEach((watcher) => watcher());
  const timer = setInterval(tell, MINUTE_MS);
  const stopListening = appState.onChange((state) => state === 'active' && tell()); // timers rest in the background
  return () => {
    clearInterval(timer);
    stopListening();
  };
}

/** One clock for all: a page may show dozens of offers that end. */
function watch(watcher: () => void) {
  watchers.add(watcher);
  stop ??= start();
  return () => {
    watchers.delete(watcher);
    if (watchers.size > 0) return;
    stop?.();
    stop = undefined;
  };
}

const minuteNow = () => Math.floor(Date.now() / MINUTE_MS) * MINUTE_MS;

/** The present minute, in milliseconds. Who tells how much time is left reads it, to tell it anew while time passes. */
export const useNow = () => useSyncExternalStore(watch, minuteNow);
