import { useWindowDimensions } from 'react-native';

/** How much larger than usual the member has their phone draw letters. */
export const useFontScale = () => useWindowDimensions().fontScale;
