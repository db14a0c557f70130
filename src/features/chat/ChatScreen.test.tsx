import { act, fireEvent, screen } from '@testing-library/react-native';
import { router } from 'expo-router';
import { AccessibilityInfo, DeviceEventEmitter, ScrollView, StyleSheet } from 'react-native';
import type { ReactTestInstance } from 'react-test-renderer';

import { TOKEN_AUDIENCE } from '@/config';
import type { ApiCredentials } from '@/identity';
import { identityProvider } from '@/platform/identity-provider';
import { recorded } from '@/platform/stand-in';
import { openRoute, settleRoute } from '@/testing/openRoute';
import { renderScreen, settle } from '@/testing/renderScreen';

import { ChatScreen, ChatLayout } from '.';

const push = jest.spyOn(router, 'push').mockImplementation(() => {});
const fetch = jest.spyOn(globalThis, 'fetch');
const announce = jest.spyOn(AccessibilityInfo, 'announceForAccessibility');

beforeEach(() => {
  fetch.mockClear();
  jest
    .spyOn(identityProvider, 'getApiCredentials')
    .mockImplementation(async ({ audience }) => ({ accessToken: `for ${audience}` }) as ApiCredentials);
});

const event = (data: object) => new TextEncoder().encode(`data: ${JSON.stringify(data)}\n\n`);

const failure = () => screen.queryByText(/something went wrong/);

/** An answer that the test writes word by word. */
function answer() {
  let stream!: ReadableStreamDefaultController;
  const body = new ReadableStream({ start: (controller) => void (stream = controller) });
  fetch.mockResolvedValueOnce({ ok: true, body } as Response);
  return {
    begin() {
      stream.enqueue(event({ type: 'start', messageId: String(Math.random()) }));
      // What the assistant thinks is for nobody.
      stream.enqueue(event({ type: 'reasoning-start', id: 'r' }));
      stream.enqueue(event({ type: 'reasoning-delta', id: 'r', delta: 'Hm' }));
      stream.enqueue(event({ type: 'reasoning-end', id: 'r' }));
      stream.enqueue(event({ type: 'text-start', id: 't' }));
    },
    say: (delta: string) => stream.enqueue(event({ type: 'text-delta', id: 't', delta })),
    end() {
      stream.enqueue(event({ type: 'text-end', id: 't' }));
      stream.enqueue(event({ type: 'finish' }));
      stream.close();
    },
  };
}

async function ask(text: string) {
  fireEvent.changeText(screen.getByLabelText('Chat message'), text);
  fireEvent(screen.getByLabelText('Chat message'), 'submitEditing');
  await settle();
}

it('keeps the field above the keyboard, and the end of the answers in sight', async () => {
  await renderScreen(<ChatScreen />, { member: 'ada' });
  const layout = { x: 0, y: 0, width: 400, height: 900 };
  fireEvent(screen.getByLabelText('Chat message'), 'layout', { nativeEvent: { layout }, persist() {} });
  DeviceEventEmitter.emit('keyboardDidShow', { endCoordinates: { screenY: 600 } });
  await settle();
  const isAbove = ({ props }: ReactTestInstance) => Number(StyleSheet.flatten(props.style)?.paddingBottom) >= 300;
  expect(screen.root.findAll(isAbove)).not.toEqual([]);

  const area = screen.UNSAFE_getByType(ScrollView);
  fireEvent(area, 'contentSizeChange', 400, 2000);
  expect(area.instance.scrollToEnd).toHaveBeenCalled();
});

const conversationsSent = (): { parts: { text: string }[] }[][] =>
  fetch.mock.calls.map(([, options]) => JSON.parse(String(options?.body)).messages);

const questionsSent = () => conversationsSent().map((messages) => messages.at(-1)?.parts[0]?.text);

it('shows an answer as it grows, keeps the next questions until it has ended, and says when one has no words', async () => {
  jest.spyOn(console, 'error').mockImplementation(() => {});
  await renderScreen(<ChatScreen />, { member: 'ada' });
  const [first, second, third] = [answer(), answer(), answer()];
  await ask('  pizza ');
  expect(screen.getByLabelText('Chat message').props.value).toBe('');
  expect(new Headers(fetch.mock.lastCall?.[1]?.headers).get('Authorization')).toBe(`Bearer for ${TOKEN_AUDIENCE}`);

  await ask('trains');
  first.begin();
  first.say('Try **Oster');
  await settle();
  expect(screen.getByText('Try **Oster')).toBeTruthy();
  await ask('books');
  expect(questionsSent()).toEqual(['pizza']);
  expect(screen.getByText('trains')).toBeTruthy();

  first.say('ella** or **Wok**.');
  first.end();
  await settle();
  expect(screen.getByText('Try Osterella or Wok.')).toBeTruthy();
  expect(questionsSent()).toEqual(['pizza', 'trains']);
  // Each with what was said before.
  expect(conversationsSent().map(({ length }) => length)).toEqual([1, 3]);
  for (const question of ['trains', 'books']) expect(screen.getByText(question)).toBeTruthy();
  second.begin();
  second.say('Yes.');
  second.end();
  await settle();
  third.begin();
  third.end();
  await settle();
  expect([screen.queryByText('Thinking...'), failure()].map(Boolean)).toEqual([false, true]);
});

it.each([
  ['an error', { ok: false, text: async () => '<h1>Bad gateway</h1>' } as Response],
  ['another page than the answer', new Response('<h1>Welcome to the train</h1>')],
])('keeps %s to itself, says so in plain words, and takes the next question', async (_, response) => {
  jest.spyOn(console, 'error').mockImplementation(() => {});
  recorded.splice(0);
  await renderScreen(<ChatScreen />, { member: 'ada' });
  fetch.mockResolvedValueOnce(response);
  await ask('pizza');
  expect([failure(), screen.queryByText(/<h1>/)].map(Boolean)).toEqual([true, false]);
  expect(JSON.stringify(recorded)).not.toContain('<h1>');

  const next = answer();
  await ask('trains');
  next.begin();
  next.say('**Here**.');
  next.end();
  await settle();
  expect([screen.queryByText('Here.'), failure()].map(Boolean)).toEqual([true, false]);
  expect(announce).toHaveBeenLastCalledWith('Here.');
});

it('keeps back what waits behind a question that failed, until that one or another has an answer', async () => {
  jest.spyOn(console, 'error').mockImplementation(() => {});
  await renderScreen(<ChatScreen />, { member: 'ada' });
  let fail = (_: Error) => {};
  fetch.mockReturnValueOnce(new Promise((_, reject) => (fail = reject)));
  await ask('pizza');
  await ask('trains');
  fail(new Error('dead spot'));
  await settle();
  expect([questionsSent(), Boolean(failure()), Boolean(screen.queryByText('trains'))]).toEqual([['pizza'], true, true]);

  const answers = [answer(), answer(), answer()];
  fireEvent.press(screen.getByText('Try again'));
  await ask('books');
  for (const next of answers) {
    next.begin();
    next.say('Here.');
    next.end();
    await settle();
  }
  expect([questionsSent(), failure()]).toEqual([['pizza', 'pizza', 'trains', 'books'], null]);
});

it.each([
  ['never begins', () => void fetch.mockReturnValueOnce(new Promise(() => {}))],
  [
    'stops in the middle',
    () => {
      const stuck = answer();
      stuck.begin();
      stuck.say('Try ');
    },
  ],
])('gives up on an answer that %s, and asks again', async (_, prepare) => {
  jest.spyOn(console, 'error').mockImplementation(() => {});
  await renderScreen(<ChatScreen />, { member: 'ada' });
  jest.useFakeTimers();
  prepare();
  fireEvent.changeText(screen.getByLabelText('Chat message'), 'pizza');
  fireEvent(screen.getByLabelText('Chat message'), 'submitEditing');
  await act(() => jest.advanceTimersByTimeAsync(29_000));
  expect([screen.queryByText('Thinking...'), failure()].map(Boolean)).toEqual([true, false]);
  await act(() => jest.advanceTimersByTimeAsync(2000));
  jest.useRealTimers();
  expect([screen.queryByText('Thinking...'), failure()].map(Boolean)).toEqual([false, true]);

  const next = answer();
  fireEvent.press(screen.getByText('Try again'));
  next.begin();
  next.say('Here.');
  next.end();
  await settle();
  expect([screen.queryByText('Here.'), failure()].map(Boolean)).toEqual([true, false]);
  expect(questionsSent().slice(-2)).toEqual(['pizza', 'pizza']);
  expect(screen.getAllByText('pizza')).toHaveLength(1);
});

it('has visitors sign in, and come back, or leads them back', async () => {
  const app = await openRoute({ 'chat/_layout': ChatLayout, 'chat/index': ChatScreen }, '/chat', {});
  fireEvent.press(screen.getByText('Log in to Quorvex'));
  expect(push).toHaveBeenCalledWith(
    expect.objectContaining({ params: { returnHref: expect.stringContaining('chat') } }),
  );
  fireEvent.press(screen.getByLabelText('Back'));
  await settleRoute();
  expect(app.getPathname()).toBe('/');
});
