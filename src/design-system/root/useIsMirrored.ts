import { LocaleDirContext } from 'expo-router/react-navigation';
import { use } from 'react';

/** Whether the layout runs from right to left. */
export const useIsMirrored = () => use(LocaleDirContext) === 'rtl';
