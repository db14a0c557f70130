import { QueryClientProvider } from '@tanstack/react-query';
import { type PropsWithChildren, useState } from 'react';

import { SaveableProvider } from '@/cards';
import { serve, signIn } from '@/data/testing/services';
import { queryClient } from '@/network';

type Answers = Parameters<typeof serve>[0];

const savings: Answers = Object.fromEntries(
  ['perks', 'offers', 'brands'].flatMap((kind) => [[`POST saved/${kind}`, {}], [`DELETE saved/${kind}`, {}]]),
);

/** For pieces that ask services: somebody is signed in, and the page says what the services answer. */
export function SignedIn({ answers, children }: PropsWithChildren<{ answers?: Answers }>) {
  useState(() => {
    serve({ 'GET saved/saved-items': [], ...savings, ...answers });
    signIn('ada');
  });
  return (
    <QueryClientProvider client={queryClient}>
      <SaveableProvider>{children}</SaveableProvider>
    </QueryClientProvider>
  );
}
