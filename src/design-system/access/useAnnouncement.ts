import { NavigationContext } from 'expo-router/react-navigation';
import { use, useEffect, useEffectEvent } from 'react';

import { announce } from './announce';

/**
 * Announces a text when it comes into sight, and each that takes its place; the same one again for another `occasion`.
 * Pages that were left stay silent.
 */
export function useAnnouncement(text: string | undefined, occasion?: unknown) {
  const page = use(NavigationContext);
  const say = useEffectEvent((news: string) => {
    if (page?.isFocused() ?? true) announce(news);
  });
  useEffect(() => {
    if (text) say(text);
  }, [text, occasion]);
}
