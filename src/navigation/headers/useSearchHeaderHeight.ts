import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { useTheme } from '@/design-system';

const FIELD_HEIGHT = 48;

export const useSearchHeaderHeight = () => useSafeAreaInsets().top + FIELD_HEIGHT + 2 * useTheme().spacing.s4;
