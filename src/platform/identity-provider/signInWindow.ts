import { AuthError } from './errors';
import type { SignInDevice } from './localProvider';

const LOOK_EVERY_MS = 300;

const cancelled = () => new AuthError('The window was closed', 'a0.session.user_cancelled', 'USER_CANCELLED');

let open: Window | null = null;

function ask(address: string): Promise<URLSearchParams> {
  open = window.open(address, 'sign-in', 'popup,width=480,height=760');
  if (!open) throw new AuthError('The browser refused the window', 'a0.browser_not_available', 'BROWSER_NOT_AVAILABLE');

  return new Promise((resolve, reject) => {
    let wasClosed = false;
    const finish = (settle: () => void) => {
      clearInterval(timer);
      window.removeEventListener('message', listen);
      settle();
    };
    const listen = ({ origin, data }: MessageEvent) => {
      if (origin !== window.location.origin || typeof data?.signIn !== 'string') return;
      finish(() => resolve(new URLSearchParams(data.signIn)));
    };
    const timer = setInterval(() => {
      // An answer may still be under way when its window has just closed.
      if (wasClosed) finish(() => reject(cancelled()));
      wasClosed = open?.closed ?? true;
    }, LOOK_EVERY_MS);
    window.addEventListener('message', listen);
  });
}

/** A browser shows the provider's page in a window of its own. */
export const signInWindow: SignInDevice = {
  callbackAddress: () => `${window.location.origin}/signed-in.html`,
  ask,
  close: () => open?.close(),
  randomBytes: (count) => crypto.getRandomValues(new Uint8Array(count)),
  sha256: (bytes) => crypto.subtle.digest('SHA-256', bytes),
};
