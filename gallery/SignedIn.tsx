import { QueryClientProvider } from '@tanstack/react-query';
import type { AxiosResponse } from 'axios';
import { type PropsWithChildren, useState } from 'react';

import { SaveableProvider } from '@/cards';
import { useAuth0Store } from '@/identity';
import { apiClient, queryClient } from '@/network';

interface Props {
  savedOffers?: string[];
  /** What services answer, by the ends of their addresses. */
  answers?: Record<string, object>;
}

/** For pieces that know the member: somebody is signed in, and the service takes whatever they save. */
export function SignedIn({ savedOffers = [], answers = {}, children }: PropsWithChildren<Props>) {
  useState(() => {
    const saved = savedOffers.map((id) => ({ id, type: 'OFFER', createdAt: '2026-01-01T00:00:00.000Z' }));
    const known = Object.entries({ '/saved-items': saved, ...answers });
    apiClient.defaults.adapter = async (config): Promise<AxiosResponse> => {
      const data = known.find(([end]) => config.url?.endsWith(end))?.[1] ?? {};
      return { status: 200, data, statusText: '', headers: {}, config };
    };
    useAuth0Store.setState({ isLoading: false, accessToken: 'token', sub: 'auth0|ada', quorvex_id: 'ada' });
  });
  return (
    <QueryClientProvider client={queryClient}>
      <SaveableProvider>{children}</SaveableProvider>
    </QueryClientProvider>
  );
}
