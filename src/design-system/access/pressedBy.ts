/** For a button that hears taps through a gesture. In a browser the gesture hears the Enter key, too. */
export const pressedBy = (_onPress: () => void) => ({ tabIndex: 0 }) as const;
