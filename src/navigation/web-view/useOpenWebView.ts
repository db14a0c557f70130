import { useEffect } from 'react';

import { refetchGetMemberAccount } from '@/member';

import { registerWebView } from './webViewCookies';

/** Tidies up when a web view goes away: its page may have signed the member in, and changed the account. */
export function useOpenWebView() {
  useEffect(() => {
    const close = registerWebView();
    return () => {
      close();
      void refetchGetMemberAccount();
    };
  }, []);
}
