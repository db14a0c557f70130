import { onlineManager } from '@tanstack/react-query';
import { NavigationContext } from 'expo-router/react-navigation';
import { use, useEffect, useEffectEvent } from 'react';

import { appState } from '@/platform/app-state';

/** Stands beside a picture that didn't come, and tells when it may: the connection, its page or the app is back. */
export function NextTry({ onReturn }: { onReturn: () => void }) {
  const page = use(NavigationContext);
  const tell = useEffectEvent(onReturn);
  useEffect(() => {
    const stops = [
      onlineManager.subscribe((isOnline) => isOnline && tell()),
      appState.onChange((state) => state === 'active' && tell()),
      page?.addListener('focus', () => tell()),
    ];
    return () => stops.forEach((stop) => stop?.());
  }, [page]);
  return null;
}
