import { Dimensions } from 'react-native';

/** Read at the call; doesn't follow later changes of the window. */
export const isSmallDevice = () => Dimensions.get('window').width <= 390;
