import type { AuthSession, AuthSessionAnswer } from './types';

export type * from './types';

const LOOK_EVERY_MS = 50;

/** Where the page in a window is; nothing while that is none of the app's business. */
function placeOf(page: Window) {
  try {
    return page.location.href;
  } catch {
    return undefined;
  }
}

/** Opens a window, where a page of the app's own origin stands in for a link that only a phone can follow. */
export const authSession: AuthSession = {
  callbackAddress: (link) => link.replace(/^[^:]+:\//, window.location.origin),
  async open(address, callback) {
    const page = window.open(address, 'auth-session', 'popup,width=480,height=760');
    if (!page) return { type: 'failed' };
    return new Promise<AuthSessionAnswer>((resolve) => {
      const timer = setInterval(() => {
        const place = placeOf(page);
        const isBack = place?.startsWith(callback);
        if (!isBack && !page.closed) return;
        clearInterval(timer);
        page.close();
        resolve(isBack && place ? { type: 'success', address: place } : { type: 'closed' });
      }, LOOK_EVERY_MS);
    });
  },
};
