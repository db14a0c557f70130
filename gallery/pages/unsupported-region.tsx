import { QueryClientProvider } from '@tanstack/react-query';
import { useState } from 'react';

import { UnsupportedRegionScreen } from '@/features/onboarding';
import { useAuthStore } from '@/member';
import { queryClient } from '@/network';

export default function UnsupportedRegion() {
  useState(() => useAuthStore.getState().setUserRegion('NO'));
  return (
    <QueryClientProvider client={queryClient}>
      <UnsupportedRegionScreen />
    </QueryClientProvider>
  );
}
