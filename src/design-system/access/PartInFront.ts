import { type RefObject, createContext } from 'react';
import type { View } from 'react-native';

/** The prompt or sheet around; none on a page. */
export const PartInFront = createContext<RefObject<View | null> | undefined>(undefined);
