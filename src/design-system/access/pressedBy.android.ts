/** On a phone, a gesture hears fingers only: screen readers and keyboards click. */
export const pressedBy = (onPress: () => void) => ({ tabIndex: 0, onClick: onPress }) as const;
