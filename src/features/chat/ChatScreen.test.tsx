import { act, fireEvent, screen } from '@testing-library/react-native';
import { router } from 'expo-router';

import { identityProvider } from '@/platform/identity-provider';
import { renderScreen, settle } from '@/testing/renderScreen';

import { ChatScreen } from './ChatScreen';

const push = jest.spyOn(router, 'push').mockImplementation(() => {});
const fetch = jest.spyOn(globalThis, 'fetch');

beforeEach(() => {
  jest
    .spyOn(identityProvider, 'getApiCredentials')
    .mockResolvedValue({ accessToken: 'chat-token' } as Awaited<ReturnType<typeof identityProvider.getApiCredentials>>);
});

const event = (data: object) => new TextEncoder().encode(`data: ${JSON.stringify(data)}\n\n`);

/** An answer that the test writes word by word. */
function answer() {
  let stream!: ReadableStreamDefaultController;
  const body = new ReadableStream({ start: (controller) => void (stream = controller) });
  fetch.mockResolvedValueOnce({ ok: true, body } as Response);
  return {
    begin() {
      stream.enqueue(event({ type: 'start', messageId: String(Math.random()) }));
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

const questionsSent = () =>
  fetch.mock.calls.map(([, options]) => JSON.parse(String(options?.body)).messages.at(-1).parts[0].text);

it('shows an answer as it grows, and keeps the next questions until it has ended', async () => {
  await renderScreen(<ChatScreen />, { member: 'ada' });
  const [first, second, third] = [answer(), answer(), answer()];
  await ask('  pizza ');
  expect(screen.getByLabelText('Chat message').props.value).toBe('');
  expect(new Headers(fetch.mock.lastCall?.[1]?.headers).get('Authorization')).toBe('Bearer chat-token');

  first.begin();
  first.say('Try **Oster');
  await settle();
  expect(screen.getByText('Try **Oster')).toBeTruthy();
  await ask('trains');
  await ask('books');
  expect(questionsSent()).toEqual(['pizza']);
  expect(screen.getByText('trains')).toBeTruthy();

  first.say('ella**.');
  first.end();
  await settle();
  expect(screen.getByText('Try Osterella.')).toBeTruthy();
  expect(questionsSent()).toEqual(['pizza', 'trains']);
  for (const question of ['trains', 'books']) expect(screen.getByText(question)).toBeTruthy();
  second.begin();
  second.say('Yes.');
  second.end();
  await settle();
  third.begin();
  third.end();
  await settle();
  expect(screen.queryByText('Thinking...')).toBeNull();
});

const failure = () => screen.queryByText(/something went wrong/);

it.each([
  ['an error', { ok: false, text: async () => '<h1>Bad gateway</h1>' } as Response],
  ['another page than the answer', new Response('<h1>Welcome to the train</h1>')],
])('says in plain words that %s came, and takes the next question', async (_, response) => {
  jest.spyOn(console, 'error').mockImplementation(() => {});
  await renderScreen(<ChatScreen />, { member: 'ada' });
  fetch.mockResolvedValueOnce(response);
  await ask('pizza');
  expect([failure(), screen.queryByText(/<h1>/)].map(Boolean)).toEqual([true, false]);

  const next = answer();
  await ask('trains');
  next.begin();
  next.say('Here.');
  next.end();
  await settle();
  expect([screen.queryByText('Here.'), failure()].map(Boolean)).toEqual([true, false]);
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
});

it('has visitors sign in, and come back', async () => {
  await renderScreen(<ChatScreen />);
  fireEvent.press(screen.getByText('Log in to Quorvex'));
  expect(push).toHaveBeenCalledWith(
    expect.objectContaining({ params: { returnHref: expect.stringContaining('chat') } }),
  );
});
