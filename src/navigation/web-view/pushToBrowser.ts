import { router } from 'expo-router';

import { useAuth0Store } from '@/identity';
import { calculateHref, webViewHref, withoutToken } from '@/links';
import { Sentry } from '@/logging';
import { opener } from '@/platform/opener';

import { OutsideLinkError } from '../outside-links/OutsideLinkError';
import { appendAuthToUrl, parseOutsideLink } from '../outside-links/appendAuthToUrl';
import { isOutsideLink } from '../outside-links/isOutsideLink';
import { linkOfStranger } from '../outside-links/ownPages';
import { isV5VerificationPortalUrl } from './verificationPortal';

class WebViewOpenWindowError extends OutsideLinkError {
  name = 'PushToBrowserError';
}

/**
 * Opens the window that a page in the web view asks for; only a page of ours gets one that knows the member, who sees
 * nothing of a failure.
 */
export async function pushToBrowser(address: string, isFromOwnPage: boolean) {
  if (!isOutsideLink(address)) {
    const screen = calculateHref(address);
    if (screen) router.push(screen);
    return;
  }
  if (isV5VerificationPortalUrl(address)) {
    router.push(webViewHref(withoutToken(address), { headerRight: 'close' }));
    return;
  }
  try {
    const { accessToken } = useAuth0Store.getState();
    await opener.open(
      isFromOwnPage ? appendAuthToUrl(address, accessToken) : linkOfStranger(parseOutsideLink(address).href),
    );
  } catch (reason) {
    const error = new WebViewOpenWindowError(reason instanceof Error ? reason.message : String(reason), address);
    Sentry.captureException(error, { tags: { cleanedUrl: error.cleanedUrl } });
  }
}
