import { router, useFocusEffect } from 'expo-router';
import { useCallback, useState } from 'react';

import { WEB_BASE_URL } from '@/config';
import { Button } from '@/design-system';
import { webViewHref } from '@/links';
import { Logger } from '@/logging';
import { QXTIDTuple, cookieManager } from '@/network';

import { handleCopy } from '../handleCopy';
import { DebugGroup, DebugItem, DebugTitle, SecondaryButton } from '../pieces';
import { tell } from '../tell';

type Stores = Awaited<ReturnType<typeof cookieManager.getAllStores>>;
type Cookies = Stores['nonWebkit'];

/** Sets cookies, and shows that a verification went well. */
const WELCOME_PAGE = `${WEB_BASE_URL}/GB/en-GB/account/verification-result/welcome`;

/** Whoever has the value of one of these may be signed in as the member. */
const OPENS_ACCOUNT = /auth|token|session/i;

function showCookie(cookie: Cookies[string]) {
  const value = OPENS_ACCOUNT.test(cookie.name) ? 'redacted' : cookie.value;
  const text = JSON.stringify({ ...cookie, value });
  tell(cookie.name, text, [{ text: 'Copy', onPress: () => handleCopy(text, 'Cookie copied to clipboard') }]);
}

const CookieRows = ({ cookies }: { cookies: Cookies }) =>
  Object.entries(cookies).map(([name, cookie]) => (
    <DebugItem key={name} label={name} value={cookie.domain} onPress={() => showCookie(cookie)} />
  ));

export function CookiesSection() {
  const [stores, setStores] = useState<Stores>({ nonWebkit: {}, webkit: {} });
  const read = useCallback(() => void cookieManager.getAllStores().then(setStores), []);
  useFocusEffect(read);

  async function clear() {
    try {
      await cookieManager.clearAll({ preserve: [QXTIDTuple] });
      read();
    } catch (error) {
      Logger.error('debug', 'The cookies were not cleared', error);
    }
  }

  return (
    <>
      <Button onPress={() => router.push(webViewHref(WELCOME_PAGE))}>
        <DebugTitle>Cookies</DebugTitle>
      </Button>
      <DebugGroup heading="Non-WebKit cookies">
        <CookieRows cookies={stores.nonWebkit} />
      </DebugGroup>
      <DebugGroup heading="WebKit cookies">
        <CookieRows cookies={stores.webkit} />
      </DebugGroup>
      <SecondaryButton text="Clear Cookies" onPress={() => void clear()} />
    </>
  );
}
