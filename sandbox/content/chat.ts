import { randomUUID } from 'node:crypto';
import { Readable } from 'node:stream';
import { setTimeout as wait } from 'node:timers/promises';

import type { Call, Route } from '../server/route';
import { findPartner, offers } from '../world';
import { notFound } from './found';

interface Message {
  role?: string;
  parts?: { type: string; text?: string }[];
}

const MOST_OFFERS = 3;
const WORD_PAUSE_MS = 40;

const wordsOf = (text: string) => text.toLowerCase().match(/\p{L}{4,}/gu) ?? [];

/** The offers that have most in common with the question, one of each brand. */
function suggest(question: string) {
  const asked = wordsOf(question).map((word) => word.replace(/s$/, ''));
  const candidates = offers.flatMap(({ displayName, partnerId }) => {
    const partner = findPartner(partnerId);
    const about = `${displayName} ${partner?.displayName} ${partner?.description}`.toLowerCase();
    const score = asked.filter((word) => about.includes(word)).length;
    return partner && score > 0 ? [{ brand: partner.displayName, displayName, score }] : [];
  });
  candidates.sort((one, other) => other.score - one.score);
  return candidates
    .filter(({ brand }, place) => candidates.findIndex((other) => other.brand === brand) === place)
    .slice(0, MOST_OFFERS);
}

function answerTo(question: string) {
  const found = suggest(question).map(({ brand, displayName }) => `**${brand}**: ${displayName}.`);
  return found.length > 0
    ? `Have a look at these. ${found.join(' ')}`
    : 'I know what every brand here gives to students. Ask me for **pizza**, **trains** or **trainers**, for example.';
}

function questionIn(body: unknown) {
  const { messages = [] } = (body ?? {}) as { messages?: Message[] };
  const { parts = [] } = messages.findLast(({ role }) => role === 'user') ?? {};
  return parts.map(({ text = '' }) => text).join('');
}

/** As the chat kit reads it: one line an event, word by word. */
async function* speak(text: string) {
  const event = (data: object | string) => `data: ${typeof data === 'string' ? data : JSON.stringify(data)}\n\n`;
  yield event({ type: 'start', messageId: randomUUID() });
  yield event({ type: 'text-start', id: 't1' });
  for (const delta of text.match(/\S+\s*/g) ?? []) {
    await wait(WORD_PAUSE_MS);
    yield event({ type: 'text-delta', id: 't1', delta });
  }
  yield event({ type: 'text-end', id: 't1' });
  yield event({ type: 'finish' });
  yield event('[DONE]');
}

/** The chat has a token of its own, which opens nothing else. */
const isAllowed = ({ claims }: Call) => claims?.scope === 'openid';

export const chatRoutes: Route[] = [
  {
    method: 'POST',
    host: 'www',
    path: '/resources/api/chat',
    token: 'member',
    anySource: true,
    answer: (call) => {
      if (!isAllowed(call)) return { status: 403, json: { message: 'This token doesn’t open the chat.' } };
      const question = questionIn(call.body);
      if (!question) return notFound;
      return {
        type: 'text/event-stream',
        headers: { 'x-vercel-ai-ui-message-stream': 'v1' },
        body: Readable.from(speak(answerTo(question))),
      };
    },
  },
];
