import { useEffect, useState } from 'react';

import { Logger } from '@/logging';

import { OutsideLinkError } from '../outside-links/OutsideLinkError';
import { isOwnPage } from '../outside-links/ownPages';
import { prepareWebviewCookies } from './webViewCookies';

/** Other schemes would run scripts or read files. */
export const isWebAddress = (uri: string) => URL.canParse(uri) && /^https?:$/.test(new URL(uri).protocol);

/** Only our pages get to know the member. */
const prepareFor = async (uri: string, isOvertaken: () => boolean) => {
  if (isOwnPage(uri)) await prepareWebviewCookies(isOvertaken);
};

/** The address to load for a page, once the cookies that it needs are there; empty until then, also at another try. */
export function usePreparedAddress(uri: string) {
  const [address, setAddress] = useState('');
  const [attempt, setAttempt] = useState(1);

  useEffect(() => {
    if (!isWebAddress(uri)) {
      Logger.error('WebView: Error parsing URL', OutsideLinkError.cleanUrl(uri));
      return undefined;
    }
    const page = new URL(uri);
    page.searchParams.append('source', 'app');

    let isOvertaken = false;
    void prepareFor(uri, () => isOvertaken)
      .catch((error) => Logger.error('WebView', 'Error preparing the cookies', error))
      .then(() => {
        if (!isOvertaken) setAddress(page.href);
      });
    return () => {
      isOvertaken = true;
    };
  }, [uri, attempt]);

  function tryAgain() {
    setAddress('');
    setAttempt(attempt + 1);
  }

  return { address, attempt, tryAgain };
}
