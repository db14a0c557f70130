import type { PropsWithChildren } from 'react';

/** On the phone lists follow the reading direction by themselves. */
export const Mirror = ({ children }: PropsWithChildren<{ direction: 'ltr' | 'rtl' }>) => children;
