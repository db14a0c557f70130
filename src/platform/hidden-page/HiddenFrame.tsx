import { useEffect, useImperativeHandle, useRef } from 'react';

import type { HiddenPage } from './types';

const BRIDGE = `<script>
  window.ReactNativeWebView = { postMessage: (text) => parent.postMessage({ text }, '*') };
</script>`;

export const HiddenFrame: HiddenPage = ({ html, onMessage, ref }) => {
  const frame = useRef<HTMLIFrameElement>(null);
  useImperativeHandle(ref, () => ({
    run(script) {
      const page = frame.current?.contentDocument;
      const element = page?.createElement('script');
      if (!page || !element) return;
      element.textContent = script;
      page.body.append(element);
    },
  }));
  useEffect(() => {
    const listen = ({ source, data }: MessageEvent) => {
      if (source && source === frame.current?.contentWindow && typeof data?.text === 'string') onMessage(data.text);
    };
    window.addEventListener('message', listen);
    return () => window.removeEventListener('message', listen);
  }, [onMessage]);
  return <iframe ref={frame} srcDoc={BRIDGE + html} title="" aria-hidden hidden />;
};
