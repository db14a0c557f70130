import { DefaultChatTransport, type UIMessage, type UIMessageChunk } from 'ai';

import { REQUEST_LIMIT_MS, TOKEN_AUDIENCE, WEB_BASE_URL } from '@/config';
import { getApiCredentials } from '@/identity';
import { withTimeLimit } from '@/network';

/** The chat wants a token of its own. It doesn't go through `apiClient`, which can't hand on an answer as it comes. */
async function fetchSigned(address: RequestInfo | URL, options?: RequestInit) {
  const { accessToken } = await getApiCredentials({ audience: TOKEN_AUDIENCE, scope: 'openid' });
  const headers = new Headers(options?.headers);
  headers.set('Authorization', `Bearer ${accessToken}`);
  return fetch(address, { ...options, headers });
}

/** Brings the assistant's answers. Those that stop or say nothing fail, or the member would wait for ever. */
export class AssistantTransport extends DefaultChatTransport<UIMessage> {
  constructor() {
    super({
      api: `${WEB_BASE_URL}/resources/api/chat`,
      fetch: (...request) => withTimeLimit(fetchSigned(...request), REQUEST_LIMIT_MS.chatAnswer),
    });
  }

  protected override processResponseStream(body: ReadableStream<Uint8Array<ArrayBuffer>>) {
    const answer = super.processResponseStream(body).getReader();
    let hasText = false;
    return new ReadableStream<UIMessageChunk>({
      async pull(controller) {
        const { done, value } = await withTimeLimit(answer.read(), REQUEST_LIMIT_MS.chatAnswer);
        if (!done) {
          hasText ||= value.type === 'text-delta';
          return controller.enqueue(value);
        }
        if (!hasText) throw new Error('The answer has no text');
        controller.close();
      },
      cancel: (reason) => answer.cancel(reason),
    });
  }
}
