import { router } from 'expo-router';

import { useAuth0Store } from '@/identity';
import { webViewHref } from '@/links';
import { Sentry } from '@/logging';
import { opener } from '@/platform/opener';

import { OutsideLinkError } from '../outside-links/OutsideLinkError';
import { appendAuthToUrl } from '../outside-links/appendAuthToUrl';
import { isOutsideLink } from '../outside-links/isOutsideLink';
import { isV5VerificationPortalUrl } from './verificationPortal';

class WebViewOpenWindowError extends OutsideLinkError {
  name = 'PushToBrowserError';
}

/** Opens the window that a page in the web view asks for. The member sees nothing of a failure. */
export async function pushToBrowser(address: string) {
  if (!isOutsideLink(address)) {
    router.push(address);
    return;
  }
  if (isV5VerificationPortalUrl(address)) {
    router.push(webViewHref(address, { headerRight: 'close' }));
    return;
  }
  try {
    await opener.open(appendAuthToUrl(address, useAuth0Store.getState().accessToken));
  } catch (reason) {
    const error = new WebViewOpenWindowError(reason instanceof Error ? reason.message : String(reason), address);
    Sentry.captureException(error, { tags: { cleanedUrl: error.cleanedUrl } });
  }
}
