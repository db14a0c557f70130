import { useImperativeHandle, useRef, useState } from 'react';
import { WebView } from 'react-native-webview';

import type { WebViewProps } from './types';

export function PhoneWebView({
  ref,
  address,
  userAgent,
  pageScript,
  accessibilityLabel,
  accessibilityHint,
  renderError,
  onLoading,
  onMessage,
  onOpenWindow,
  shouldLoad,
  onPageChange,
}: WebViewProps) {
  const view = useRef<WebView>(null);
  const [crashes, setCrashes] = useState(0);

  useImperativeHandle(ref, () => ({
    goBack: () => view.current?.goBack(),
    goForward: () => view.current?.goForward(),
    stopLoading: () => view.current?.stopLoading(),
  }));

  return (
    <WebView
      key={crashes} // a view whose process has ended can't be used again
      ref={view}
      source={{ uri: address }}
      originWhitelist={['*']} // the package deals with all others itself
      userAgent={userAgent}
      injectedJavaScript={pageScript}
      accessibilityRole="link"
      accessibilityLabel={accessibilityLabel}
      accessibilityHint={accessibilityHint}
      showsVerticalScrollIndicator
      sharedCookiesEnabled
      allowsInlineMediaPlayback
      mediaPlaybackRequiresUserAction={false}
      renderError={renderError}
      // Told when a page takes the place of another, or only changes its own address, which has no end. Ends are also told
      // of pages that never came.
      onLoadStart={({ nativeEvent: { url, loading, canGoBack, canGoForward } }) => {
        onLoading(loading);
        onPageChange({ address: url, canGoBack, canGoForward });
      }}
      onLoadEnd={() => onLoading(false)}
      onMessage={({ nativeEvent }) => onMessage(nativeEvent.data)}
      onOpenWindow={({ nativeEvent }) => onOpenWindow(nativeEvent.targetUrl)}
      onShouldStartLoadWithRequest={({ url }) => shouldLoad(url)}
      onRenderProcessGone={() => setCrashes((count) => count + 1)}
    />
  );
}
