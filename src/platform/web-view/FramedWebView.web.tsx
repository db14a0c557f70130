import { useEffect, useImperativeHandle, useRef } from 'react';

import type { WebViewProps } from './types';

/** What the local services' pages say by `postMessage`: a frame of another origin can't be watched from outside. */
type PageMessage = { bridge: 'ready' | 'load' | 'open'; url: string } | { bridge: 'message'; text: string };

export function FramedWebView({
  ref,
  address,
  pageScript,
  accessibilityLabel,
  onLoading,
  onMessage,
  onOpenWindow,
  shouldLoad,
  onPageChange,
}: WebViewProps) {
  const frame = useRef<HTMLIFrameElement>(null);
  const visited = useRef({ pages: [] as string[], index: -1 });

  const tell = (message: object) => frame.current?.contentWindow?.postMessage(message, '*');

  function goTo(index: number) {
    const page = visited.current.pages[index];
    if (!page) return;
    visited.current.index = index;
    frame.current?.contentWindow?.location.replace(page);
  }

  function noteVisit(page: string) {
    const { pages, index } = visited.current;
    if (pages[index] !== page) visited.current = { pages: [...pages.slice(0, index + 1), page], index: index + 1 };
    const now = visited.current;
    onPageChange({
      address: page,
      canGoBack: now.index > 0,
      canGoForward: now.index < now.pages.length - 1,
    });
  }

  useImperativeHandle(ref, () => ({
    goBack: () => goTo(visited.current.index - 1),
    goForward: () => goTo(visited.current.index + 1),
    stopLoading: () => {},
  }));

  useEffect(() => {
    function receive({ source, data }: MessageEvent<PageMessage>) {
      if (!source || source !== frame.current?.contentWindow) return;
      switch (data.bridge) {
        case 'ready':
          noteVisit(data.url);
          tell({ bridge: 'inject', js: pageScript });
          break;
        case 'load':
          tell({ bridge: 'load', url: data.url, allow: shouldLoad(data.url) });
          break;
        case 'open':
          onOpenWindow(data.url);
          break;
        case 'message':
          onMessage(data.text);
      }
    }
    window.addEventListener('message', receive);
    return () => window.removeEventListener('message', receive);
  });

  return (
    <iframe
      ref={frame}
      src={address}
      title={accessibilityLabel}
      data-testid="web-view"
      allow="autoplay"
      style={{ flex: 1, width: '100%', border: 'none' }}
      onLoad={() => onLoading(false)}
    />
  );
}
