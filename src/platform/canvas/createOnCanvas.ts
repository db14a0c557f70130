import { type ComponentType, lazy } from 'react';

import type { LoadCanvas } from './types';

const FIRST_PAUSE_MS = 2000;
const LONGEST_PAUSE_MS = 60_000;

async function untilItComes<Result>(load: () => Promise<Result>, pauseMs = FIRST_PAUSE_MS): Promise<Result> {
  try {
    return await load();
  } catch {
    await new Promise((resolve) => setTimeout(resolve, pauseMs));
    return untilItComes(load, Math.min(2 * pauseMs, LONGEST_PAUSE_MS));
  }
}

/**
 * For components that draw on the canvas: only the files that `load` imports may name the canvas's package. They come,
 * after the canvas, when the component is first shown; until then the `Suspense` around it shows something plainer.
 */
export const createOnCanvas =
  (loadCanvas: LoadCanvas) =>
  <Props extends object>(load: () => Promise<ComponentType<Props>>) =>
    lazy(() =>
      untilItComes(async () => {
        await loadCanvas();
        return { default: await load() };
      }),
    );
