import { useChat } from '@ai-sdk/react';
import type { UIMessage } from 'ai';
import { useEffect, useRef, useState } from 'react';

import { Logger } from '@/logging';

import { AssistantTransport } from './AssistantTransport';

const textOf = ({ parts }: UIMessage) => parts.map((part) => (part.type === 'text' ? part.text : '')).join('');

/** A conversation that begins with the screen and ends with it. */
export function useAssistant() {
  const [transport] = useState(() => new AssistantTransport());
  const { messages, status, error, sendMessage, regenerate, stop } = useChat({
    transport,
    onError: (cause) => Logger.error('chat', 'request:error', cause),
  });
  useEffect(() => () => void stop(), [stop]);

  // The kit would mix up the answers to questions that overlap.
  const lastAnswer = useRef(Promise.resolve());
  const [waiting, setWaiting] = useState<string[]>([]);

  return {
    /** Without answers that have only begun. */
    messages: messages
      .map((message) => ({ id: message.id, isQuestion: message.role === 'user', text: textOf(message) }))
      .filter(({ text }) => text !== ''),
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
