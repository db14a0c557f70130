import { useNavigationContainerRef } from 'expo-router';
import { useEffect } from 'react';

import { Sentry, navigationIntegration } from '@/logging';

import { AppLayout } from './AppLayout';
import { Providers } from './Providers';
import { startServices } from './startServices';

startServices();

function Root() {
  const container = useNavigationContainerRef();
  useEffect(() => {
    if (container) navigationIntegration.registerNavigationContainer(container);
  }, [container]);
  return (
    <Providers>
      <AppLayout />
    </Providers>
  );
}

export const RootLayout = Sentry.wrapApp(Root);
