import { AuthError } from './errors';

const LOOK_EVERY_MS = 300;

const cancelled = () => new AuthError('The window was closed', 'a0.session.user_cancelled', 'USER_CANCELLED');

let open: Window | null = null;

export const closeSignInWindow = () => open?.close();

/** Opens an address in a window of its own, and gives the query with which it comes back to `/signed-in.html`. */
export function askInWindow(address: string): Promise<URLSearchParams> {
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
