import type { RefObject } from 'react';
import type { View } from 'react-native';

/** Takes a layer of the page out of reach of everything but the eye. */
export const outOfReach = (_above: RefObject<View | null>) => ({ inert: true });
