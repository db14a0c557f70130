import { router, useFocusEffect, useLocalSearchParams } from 'expo-router';
import { useCallback } from 'react';

import { uxCam } from '@/reporting';

import { isOwnPage } from '../outside-links/ownPages';
import { WebView } from './WebView';

/** Any web page inside the app. `uri` stands in for the address of the route. */
export function WebViewScreen({ uri }: { uri?: string }) {
  const { route = '', title, showNavigation, headerRight, returnHref } = useLocalSearchParams<'/webview/[route]'>();
  useFocusEffect(useCallback(() => uxCam.tagScreenName(uxCam.ScreenName.WebView), []));

  const address = uri ?? route;
  const goBackToStart = returnHref ? () => router.dismissTo(returnHref) : undefined;
  return (
    <WebView
      uri={address}
      title={isOwnPage(address) ? title : undefined} // anybody can make a link
      showNavigation={showNavigation === 'true'}
      headerRight={headerRight}
      onComplete={goBackToStart}
      onRoute={goBackToStart}
    />
  );
}
