import { type Href, Stack, router, useFocusEffect } from 'expo-router';
import { useCallback, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { PATIENCE_MS, userAgent } from '@/config';
import { Box, FullScreenError, FullScreenLoader, Spinner, UnreachableNotice, useIsOverdue } from '@/design-system';
import { appScheme, webViewHref } from '@/links';
import { Logger } from '@/logging';
import { WebView as PlatformWebView, type ShownPage, type WebViewHandle } from '@/platform/web-view';
import { unrecorded } from '@/reporting';

import { goBackOrHome } from '../goBackOrHome';
import { isOwnPage, linkOfStranger } from '../outside-links/ownPages';
import { CloseButton } from './CloseButton';
import { NavigationBar } from './NavigationBar';
import { readBridgeMessage } from './bridgeMessage';
import { pushToBrowser } from './pushToBrowser';
import { screenForLink } from './screenForLink';
import { useOpenOtherApp } from './useOpenOtherApp';
import { useOpenWebView } from './useOpenWebView';
import { isWebAddress, usePreparedAddress } from './usePreparedAddress';
import { v5VerificationPortalCompatJs } from './verificationPortal';
import { webViewTitle } from './webViewTitle';

interface Props {
  uri: string;
  /** For pages of this site. Without it a page of ours names itself. */
  title?: string;
  /** Buttons under the page that lead through its history. */
  showNavigation?: boolean;
  headerRight?: string;
  /** Off for pages that need a usual browser. */
  quorvexUserAgent?: boolean;
  /** The page is done or was closed, or one of its links has opened the given screen on top. */
  onComplete?: (route?: Href) => void;
  /** Opens the screen that a link stands for, in place of a push and of `onComplete`. */
  onRoute?: (route: Href) => void;
}

/** A web page that can talk to the app. Links that stand for one of the app's screens open that screen. */
export function WebView({
  uri,
  title,
  showNavigation = false,
  headerRight,
  quorvexUserAgent = true,
  onComplete,
  onRoute,
}: Props) {
  useOpenWebView();
  const openOtherApp = useOpenOtherApp();
  const { address, attempt, tryAgain } = usePreparedAddress(uri);
  const view = useRef<WebViewHandle>(null);
  const [shownAddress, setShownAddress] = useState(uri);
  const [pageTitle, setPageTitle] = useState<string>();
  const [isLoading, setIsLoading] = useState(true);
  const isOverdue = useIsOverdue(isLoading, PATIENCE_MS.webPage, `${attempt} ${shownAddress}`);
  const [isLeaving, setIsLeaving] = useState(false);
  const [history, setHistory] = useState({ canGoBack: false, canGoForward: false });
  const isComplete = useRef(false);

  useFocusEffect(
    useCallback(() => {
      isComplete.current = false;
      setIsLeaving(false);
    }, []),
  );

  const shownTitle = webViewTitle(shownAddress, { title, uri, pageTitle });

  function openScreen(route: Href) {
    if (onRoute) {
      onRoute(route);
      return;
    }
    router.push(route);
    onComplete?.(route);
  }

  /** A page may say so and then close itself, which says so again. */
  function complete() {
    if (isComplete.current) return;
    isComplete.current = true;
    if (onComplete) onComplete();
    else goBackOrHome();
  }

  function shouldLoad(link: string) {
    const isForThisApp = link.startsWith(`${appScheme}:`);
    if (!isForThisApp && !/^(https?|about):/i.test(link)) {
      openOtherApp(link);
      return false;
    }
    const route = link === address ? undefined : screenForLink(link, uri);
    if (route) openScreen(route);
    if (route || isForThisApp) return false;
    const safeLink = isOwnPage(shownAddress) ? link : linkOfStranger(link);
    if (safeLink !== link) router.push(webViewHref(safeLink, { headerRight: 'close' }));
    return safeLink === link;
  }

  function notePage({ address: page, ...steps }: ShownPage) {
    setShownAddress(page);
    setHistory(steps);
  }

  function changeRoute(link: string) {
    const route = screenForLink(link, uri);
    if (!route) return;
    view.current?.stopLoading();
    setIsLeaving(true);
    openScreen(route);
  }

  function receive(text: string) {
    try {
      const message = readBridgeMessage(text);
      if (message?.message === 'setTitle') setPageTitle(message.value);
      if (message?.message === 'complete') complete();
      if (message?.message === 'routeChange') changeRoute(message.value.url);
    } catch (error) {
      Logger.error('WebView', 'Error parsing message from webview', error);
    }
  }

  function content() {
    if (isLeaving) return <FullScreenLoader />;
    if (!isWebAddress(uri)) return <FullScreenError />;
    return (
      <Box flex={1} {...unrecorded}>
        {address !== '' && (
          <PlatformWebView
            ref={view}
            address={address}
            userAgent={quorvexUserAgent ? userAgent : undefined}
            pageScript={v5VerificationPortalCompatJs}
            accessibilityLabel={title ?? shownTitle}
            accessibilityHint="Web page"
            renderError={() => <FullScreenError />}
            onLoading={setIsLoading}
            onMessage={receive}
            onOpenWindow={(link) => void pushToBrowser(link, isOwnPage(shownAddress))}
            shouldLoad={shouldLoad}
            onPageChange={notePage}
          />
        )}
        {/* Without covering what may be there of the page. */}
        {isOverdue && <UnreachableNotice onRetry={tryAgain} />}
        {isLoading && !isOverdue && (
          <View style={StyleSheet.absoluteFill} pointerEvents="none">
            <Spinner style={{ backgroundColor: 'transparent' }} />
          </View>
        )}
      </Box>
    );
  }

  return (
    <Box flex={1}>
      <Stack.Screen
        options={{
          ...(shownTitle !== undefined && { title: shownTitle }),
          ...(headerRight === 'close' && {
            headerRight: ({ tintColor }) => <CloseButton tintColor={tintColor} onPress={complete} />,
          }),
        }}
      />
      {content()}
      {showNavigation && (
        <NavigationBar {...history} onBack={() => view.current?.goBack()} onForward={() => view.current?.goForward()} />
      )}
    </Box>
  );
}
