import { useChat } from '@ai-sdk/react';
import { DefaultChatTransport } from 'ai';
import { useEffect, useRef, useState } from 'react';

import { TOKEN_AUDIENCE, WEB_BASE_URL } from '@/config';
import { getApiCredentials } from '@/identity';
import { Logger } from '@/logging';

const ADDRESS = `${WEB_BASE_URL}/resources/api/chat`;

/** The chat wants a token of its own. It doesn't go through `apiClient`, which can't hand on an answer as it comes. */
const fetchSigned: typeof fetch = async (address, options) => {
  const { accessToken } = await getApiCredentials({ audience: TOKEN_AUDIENCE, scope: 'openid' });
  const headers = new Headers(options?.headers);
  headers.set('Authorization', `Bearer ${accessToken}`);
  return fetch(address, { ...options, headers });
};

/** A conversation that begins with the screen and ends with it. */
export function useAssistant() {
  const [transport] = useState(() => new DefaultChatTransport({ api: ADDRESS, fetch: fetchSigned }));
  const { messages, status, error, sendMessage, regenerate, stop } = useChat({
    transport,
    onError: (cause) => Logger.error('chat', 'request:error', cause),
  });
  useEffect(() => () => void stop(), [stop]);

  // The kit would mix up the answers to questions that overlap.
  const lastAnswer = useRef(Promise.resolve());
  const [waiting, setWaiting] = useState<string[]>([]);

  return {
    messages,
    /** Questions that follow when the running answer has ended. */
    waiting,
    isAnswering: status === 'submitted' || status === 'streaming',
    hasFailed: error !== undefined,
    ask(text: string) {
      setWaiting((texts) => [...texts, text]);
      lastAnswer.current = lastAnswer.current.then(() => {
        setWaiting(([, ...texts]) => texts);
        return sendMessage({ text });
      });
    },
    askAgain() {
      lastAnswer.current = lastAnswer.current.then(() => regenerate());
    },
  };
}
