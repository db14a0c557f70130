import { QueryClientProvider, notifyManager } from '@tanstack/react-query';
import { act, renderHook } from '@testing-library/react-native';
import type { PropsWithChildren } from 'react';

import { queryClient } from '@/network';

notifyManager.setNotifyFunction((notify) => act(() => void notify()));

const wrapper = ({ children }: PropsWithChildren) => (
  <QueryClientProvider client={queryClient}>{children}</QueryClientProvider>
);

/** Runs a data hook over the app's own cache. */
export const renderData = <Result,>(hook: () => Result) => renderHook(hook, { wrapper });
