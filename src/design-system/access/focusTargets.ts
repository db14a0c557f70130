import type { Text, View } from 'react-native';

/** Best first. */
export type FindTargets = () => (View | Text | null | undefined)[];
