import type { ComponentType, Ref } from 'react';

export interface HiddenPageHandle {
  run(script: string): void;
}

interface HiddenPageProps {
  html: string;
  /** Site as whose page it counts, so that its scripts have cookies and storage. */
  site: string;
  /** Gets each text that the page gives to `window.ReactNativeWebView.postMessage`. */
  onMessage(text: string): void;
  /** The system has ended the page. */
  onGone(): void;
  ref: Ref<HiddenPageHandle>;
}

/** A web page that nobody sees, for scripts that run only inside one. */
export type HiddenPage = ComponentType<HiddenPageProps>;
