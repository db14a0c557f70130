import type { LoadCanvas } from './types';

/** Tests have no canvas: what stands in for a drawing until it comes stays there. */
export const loadCanvas: LoadCanvas = () => new Promise(() => {});
