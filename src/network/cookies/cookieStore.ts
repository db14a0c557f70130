import { REQUEST_LIMIT_MS } from '@/config';
import { type CookieStore, cookieStore as platformStore } from '@/platform/cookies';

import { NoAnswerError, withTimeLimit } from '../withTimeLimit';

let isSilent = false;

async function inTime<Answer>(ask: () => Promise<Answer>) {
  const { cookies, cookiesAfterSilence } = REQUEST_LIMIT_MS;
  const answer = ask();
  const hasAnswered = () => void (isSilent = false);
  answer.then(hasAnswered, hasAnswered);
  try {
    return await withTimeLimit(answer, isSilent ? cookiesAfterSilence : cookies);
  } catch (error) {
    if (error instanceof NoAnswerError) isSilent = true;
    throw error;
  }
}

/** The phone's cookies. A call that gets no answer fails: every request waits for them, and the app for requests. */
export const cookieStore: CookieStore = {
  get: (url) => inTime(() => platformStore.get(url)),
  set: (url, cookie) => inTime(() => platformStore.set(url, cookie)),
  remove: (url, name) => inTime(() => platformStore.remove(url, name)),
  clear: () => inTime(() => platformStore.clear()),
};
