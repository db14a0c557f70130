import { BottomSheetModalProvider } from '@gorhom/bottom-sheet';
import { QueryClientProvider } from '@tanstack/react-query';
import { act, render } from '@testing-library/react-native';
import type { PropsWithChildren, ReactElement } from 'react';
import { SafeAreaProvider } from 'react-native-safe-area-context';

import { SaveableProvider } from '@/cards';
import { ThemeProvider } from '@/design-system';
import { queryClient } from '@/network';

import { findDeadTargets } from './findDeadTargets';
import { serve, signIn } from './services';

const phone = { frame: { x: 0, y: 0, width: 400, height: 900 }, insets: { top: 0, left: 0, right: 0, bottom: 0 } };

/** What every screen of the app lives in. For `renderRouter`, put it around the stack of `_layout`. */
export const AppFrame = ({ children }: PropsWithChildren) => (
  <SafeAreaProvider initialMetrics={phone}>
    <QueryClientProvider client={queryClient}>
      <ThemeProvider>
        <SaveableProvider>
          <BottomSheetModalProvider>{children}</BottomSheetModalProvider>
        </SaveableProvider>
      </ThemeProvider>
    </QueryClientProvider>
  </SafeAreaProvider>
);

const onTheirWay = () => queryClient.isFetching() + queryClient.isMutating();

/** A list tells what is in view a moment after it has drawn it. Counted in rounds, as a busy machine loses time. */
const CALM_ROUNDS = 30;
const ROUND_MS = 10;

const flags = globalThis as { IS_REACT_ACT_ENVIRONMENT?: boolean };

/**
 * Waits until nothing is on its way and what came has been drawn, however long that takes; `held` is the number of
 * requests that the test itself holds back.
 */
export async function settle(held = 0) {
  flags.IS_REACT_ACT_ENVIRONMENT = false; // things happen by themselves now, as on a phone
  for (let calmRounds = 0; calmRounds < CALM_ROUNDS; calmRounds++) {
    await new Promise((resolve) => setTimeout(resolve, ROUND_MS));
    if (onTheirWay() > held) calmRounds = 0;
  }
  flags.IS_REACT_ACT_ENVIRONMENT = true;
  await act(async () => {});
}

export interface World {
  /** What the services answer; see `serve`. */
  answers?: Parameters<typeof serve>[0];
  /** Who is signed in; a visitor unless given. */
  member?: string;
  held?: number;
}

/** Draws a screen or a piece of one as it stands in the app, waits for its content, and looks whether all can be pressed. */
export async function renderScreen(screen: ReactElement, { answers = {}, member, held }: World = {}) {
  serve(answers);
  signIn(member ?? null);
  const drawn = render(screen, { wrapper: AppFrame });
  await settle(held);
  expect(findDeadTargets()).toEqual([]);
  return drawn;
}
