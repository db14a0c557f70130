import { router, useFocusEffect, useLocalSearchParams } from 'expo-router';
import { useCallback } from 'react';

import { uxCam } from '@/reporting';

import { WebView } from './WebView';

type Params = Partial<Record<'route' | 'title' | 'showNavigation' | 'headerRight' | 'returnHref', string>>;

/** Any web page inside the app. `uri` stands in for the address of the route. */
export function WebViewScreen({ uri }: { uri?: string }) {
  const { route = '', title, showNavigation, headerRight, returnHref } = useLocalSearchParams<Params>();
  useFocusEffect(useCallback(() => uxCam.tagScreenName(uxCam.ScreenName.WebView), []));

  const goBackToStart = returnHref ? () => router.dismissTo(returnHref) : undefined;
  return (
    <WebView
      uri={uri ?? route}
      title={title}
      showNavigation={showNavigation === 'true'}
      headerRight={headerRight}
      onComplete={goBackToStart}
      onRoute={goBackToStart}
    />
  );
}
