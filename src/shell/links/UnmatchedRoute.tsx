import { Stack, useFocusEffect, useLocalSearchParams } from 'expo-router';
import { useCallback, useState } from 'react';

import { GO_ON_WITHOUT_MS } from '@/config';
import { FullScreenLoader } from '@/design-system';
import { fromRouteParam } from '@/links';
import { Sentry, withoutQuery } from '@/logging';
import { FallbackErrorMsg, useGoHome } from '@/navigation';

const decoded = (link: string | undefined) => link && fromRouteParam(link);
const reported = (link: string | undefined) => link && withoutQuery(fromRouteParam(link));

function HomeRedirect() {
  useFocusEffect(useGoHome());
  return <FallbackErrorMsg />;
}

/**
 * Where every link from outside waits until the app knows what it stands for, and where unknown addresses end: a
 * loader, then home.
 */
export function UnmatchedRoute() {
  const { initial, systemPath, unhandledDeepLink } = useLocalSearchParams<'/+not-found'>();
  const [isWaiting, setIsWaiting] = useState(true);

  // The wait begins again each time the screen comes back, so the callback must keep its identity in between.
  const wait = useCallback(() => {
    const giveUp = setTimeout(() => {
      setIsWaiting(false);
      Sentry.captureEvent({
        message: 'Unmatched route',
        tags: {
          initial,
          systemPath: reported(systemPath),
          unhandledDeepLink: reported(unhandledDeepLink),
          deepLink: Boolean(unhandledDeepLink),
        },
      });
    }, GO_ON_WITHOUT_MS.meaningOfLink);
    // The router has decoded one of them and not the other.
    if (decoded(systemPath) === decoded(unhandledDeepLink)) setIsWaiting(false);
    return () => clearTimeout(giveUp);
  }, [initial, systemPath, unhandledDeepLink]);
  useFocusEffect(wait);

  return (
    <>
      <Stack.Screen options={{ headerShown: false, animation: 'none' }} />
      {isWaiting ? <FullScreenLoader /> : <HomeRedirect />}
    </>
  );
}
