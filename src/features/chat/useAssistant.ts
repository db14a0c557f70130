import { useChat } from '@ai-sdk/react';
import type { UIMessage } from 'ai';
import { useEffect, useRef, useState } from 'react';

import { Logger } from '@/logging';

import { AssistantTransport } from './AssistantTransport';

const textOf = ({ parts }: UIMessage) => parts.map((part) => (part.type === 'text' ? part.text : '')).join('');

/** A conversation that begins with the screen and ends with it. */
export function useAssistant() {
  const [transport] = useState(() => new AssistantTransport());
  const hasFailed = useRef(false);
  const { messages, status, error, sendMessage, regenerate, stop } = useChat({
    transport,
    onError(cause) {
      hasFailed.current = true;
      Logger.warn('chat', 'request:error', cause); // no crash report: its message may repeat what was said
    },
  });
  useEffect(() => () => void stop(), [stop]);

  const [waiting, setWaiting] = useState<string[]>([]);
  const questions = useRef<string[]>([]);
  const isBusy = useRef(false);

  function keepWaiting(texts: string[]) {
    questions.current = texts;
    setWaiting(texts);
  }

  /** One after the other, or the kit would mix up the answers. After a failure the others stay back. */
  async function goOn(firstAnswer?: Promise<void>) {
    isBusy.current = true;
    hasFailed.current = false;
    await firstAnswer;
    while (!hasFailed.current && questions.current.length > 0) {
      const [text = '', ...later] = questions.current;
      keepWaiting(later);
      await sendMessage({ text });
    }
    isBusy.current = false;
  }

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
      keepWaiting([...questions.current, text]);
      if (!isBusy.current) void goOn();
    },
    askAgain() {
      if (!isBusy.current) void goOn(regenerate());
    },
  };
}
