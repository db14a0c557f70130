import { type Theme, theme } from './theme';

export const useTheme = (): Theme => theme;
