import { useImperativeHandle, useRef, useState } from 'react';
import { WebView } from 'react-native-webview';

import type { WebViewProps } from './types';

export function PhoneWebView({
  ref,
  address,
  ownScheme,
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
      originWhitelist={['http://*', 'https://*', `${ownScheme}://*`]}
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
      onLoadStart={() => onLoading(true)}
      onLoadEnd={() => onLoading(false)}
      onMessage={({ nativeEvent }) => onMessage(nativeEvent.data)}
      onOpenWindow={({ nativeEvent }) => onOpenWindow(nativeEvent.targetUrl)}
      onShouldStartLoadWithRequest={({ url }) => shouldLoad(url)}
      onNavigationStateChange={({ url, loading, canGoBack, canGoForward }) =>
        onPageChange({ address: url, isLoading: loading, canGoBack, canGoForward })
      }
      onRenderProcessGone={() => setCrashes((count) => count + 1)}
    />
  );
}
