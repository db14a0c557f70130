import { useIsFocused } from 'expo-router';
import { type ReactNode, useState } from 'react';

/**
 * Draws a tab from the moment when the member first comes to it. Before that it would hold up the start, and report
 * what nobody has seen.
 */
export function OnceOpened({ children }: { children: ReactNode }) {
  const isFocused = useIsFocused();
  const [isOpened, setIsOpened] = useState(isFocused);
  if (isFocused && !isOpened) setIsOpened(true);
  return isOpened && children;
}
