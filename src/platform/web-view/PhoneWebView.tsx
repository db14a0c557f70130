import { useImperativeHandle, useRef, useState } from 'react';
import { Linking } from 'react-native';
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

  /** The package would first ask whether any app takes a link to mail or a phone, which Android always denies. */
  function mayLoad(link: string) {
    if (/^(https?|about):/i.test(link) || link.startsWith(`${ownScheme}:`)) return shouldLoad(link);
    Linking.openURL(link).catch(() => {}); // no app takes it
    return false;
  }

  return (
    <WebView
      key={crashes} // a view whose process has ended can't be used again
      ref={view}
      source={{ uri: address }}
      originWhitelist={['*']}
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
      onShouldStartLoadWithRequest={({ url }) => mayLoad(url)}
      onNavigationStateChange={({ url, loading, canGoBack, canGoForward }) =>
        onPageChange({ address: url, isLoading: loading, canGoBack, canGoForward })
      }
      onRenderProcessGone={() => setCrashes((count) => count + 1)}
    />
  );
}
