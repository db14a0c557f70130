import canvasKit from 'canvaskit-wasm/bin/full/canvaskit.wasm';

import type { LoadCanvas } from './types';

/** Eight megabytes: they come when something is first drawn. */
export const loadCanvas: LoadCanvas = async () => {
  const { LoadSkiaWeb } = await import('@shopify/react-native-skia/lib/module/web');
  // The package never forgets a failure, so it's given a file that has arrived.
  const answer = await fetch(canvasKit);
  if (!answer.ok) throw new Error(`The canvas didn’t come: ${answer.status}`);
  const file = URL.createObjectURL(await answer.blob());
  await LoadSkiaWeb({ locateFile: () => file });
  URL.revokeObjectURL(file);
};
