import { createContext, useContext } from 'react';

export type CardOrientation = 'vertical' | 'horizontal';

/** Carries a card's orientation to its parts. */
export const CardOrientationContext = createContext<CardOrientation>('vertical');

export const useCardOrientation = () => useContext(CardOrientationContext);
