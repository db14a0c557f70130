/** The phone looks after it by itself. */
export const KeyboardStart = () => null;
