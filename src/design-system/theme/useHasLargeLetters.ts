import { useFontScale } from './useFontScale';

const LARGE = 1.3;

/** From here on, what stands side by side at the usual size wants lines of its own. */
export const useHasLargeLetters = () => useFontScale() >= LARGE;
