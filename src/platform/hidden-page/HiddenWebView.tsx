import { useImperativeHandle, useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import { WebView } from 'react-native-webview';

import type { HiddenPage } from './types';

export const HiddenWebView: HiddenPage = ({ html, site, onMessage, onGone, ref }) => {
  const view = useRef<WebView>(null);
  useImperativeHandle(ref, () => ({
    // A script that gives a value makes the view complain.
    run: (script) => view.current?.injectJavaScript(`${script}; true;`),
  }));
  return (
    <View style={styles.away} pointerEvents="none">
      <WebView
        ref={view}
        source={{ html, baseUrl: site }}
        originWhitelist={['*']}
        javaScriptEnabled
        style={styles.point}
        onMessage={({ nativeEvent }) => onMessage(nativeEvent.data)}
        onRenderProcessGone={onGone}
      />
    </View>
  );
};

const styles = StyleSheet.create({
  away: { position: 'absolute', top: -1000, start: -1000, opacity: 0 },
  // Android may stop the timers of a page without any size.
  point: { width: 1, height: 1 },
});
