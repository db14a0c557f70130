import { onlineManager } from '@tanstack/react-query';
import { act, render } from '@testing-library/react-native';
import { type Ref, useEffect, useImperativeHandle } from 'react';

import type { HiddenPageHandle } from '@/platform/hidden-page';
import { happen } from '@/platform/stand-in';

import { WafTokenProvider } from './WafTokenProvider';
import { getWafToken } from './wafToken';

/** Scripts that the app ran in each page that it has loaded. */
const pages: string[][] = [];
let post = (_: object) => {};
/** The system takes the page's memory away. */
let endPage = () => {};

interface PageProps {
  ref: Ref<HiddenPageHandle>;
  onMessage(text: string): void;
  onGone(): void;
}

function MockPage({ ref, onMessage, onGone }: PageProps) {
  useImperativeHandle(ref, () => ({ run: (script) => pages.at(-1)?.push(script) }));
  useEffect(() => void pages.push([]), []);
  useEffect(() => {
    post = (message) => act(() => onMessage(JSON.stringify(message)));
    endPage = () => act(onGone);
  });
  return null;
}
jest.mock('@/platform/hidden-page', () => ({ HiddenPage: MockPage }));

const pass = (ms: number) => act(() => jest.advanceTimersByTimeAsync(ms));
const setAppState = (state: string) => act(async () => happen('appstate', { state }));
const asked = () => pages.at(-1)!.filter((script) => script.includes('getToken')).length;
const answer = async (message: object) => {
  post({ requestId: `r${asked()}`, ...message });
  await pass(0);
};

beforeEach(() => {
  jest.useFakeTimers();
  pages.splice(0);
  render(<WafTokenProvider>{null}</WafTokenProvider>);
  post({ type: 'shell_ready' });
});

it('asks for a token as soon as the page is ready, and keeps it fresh while the app is in use', async () => {
  expect(pages[0]![0]).toMatch(/loadChallenge\("http.*\/challenge\.js"\)/);
  expect(asked()).toBe(0);
  post({ type: 'ready' });
  await answer({ type: 'resolve', payload: 'tok-1' });
  expect(getWafToken()).toBe('tok-1');

  await pass(240_000);
  await answer({ type: 'reject', error: 'busy' });
  expect([asked(), getWafToken()]).toEqual([2, 'tok-1']);
  await pass(240_000);
  await answer({ type: 'resolve', payload: 'tok-3' });
  expect([asked(), getWafToken()]).toEqual([3, 'tok-3']);

  await setAppState('background');
  await pass(500_000);
  expect(asked()).toBe(3);
  await setAppState('active');
  await answer({ type: 'resolve', payload: 'tok-4' });
  expect([asked(), getWafToken()]).toEqual([4, 'tok-4']);
});

it('pauses longer and longer between first tries that fail', async () => {
  post({ type: 'ready' });
  for (const [tries, pauseMs] of [1000, 2000, 4000].entries()) {
    if (tries === 0)
      await pass(10_000); // no answer at all
    else await answer({ type: 'reject', error: 'offline' });
    await pass(pauseMs - 1);
    expect(asked()).toBe(tries + 1);
    await pass(1);
    expect(asked()).toBe(tries + 2);
  }
});

it('loads the page anew until it gets ready', async () => {
  post({ type: 'error', error: 'Failed to load script' });
  await pass(999);
  expect(pages).toHaveLength(1);
  await pass(1);
  expect(pages).toHaveLength(2);

  await pass(15_000); // no answer at all
  await setAppState('active');
  expect(pages).toHaveLength(3);

  onlineManager.setOnline(false);
  await pass(15_000);
  act(() => onlineManager.setOnline(true));
  expect(pages).toHaveLength(4);

  post({ type: 'ready' });
  post({ type: 'error', error: 'some error on the page' });
  await pass(60_000);
  expect(pages).toHaveLength(4);

  endPage();
  await pass(1000);
  expect(pages).toHaveLength(5);
});
