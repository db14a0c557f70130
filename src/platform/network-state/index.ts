import NetInfo from '@react-native-community/netinfo';

import type { FollowNetwork } from './types';

export const followNetwork: FollowNetwork = (listener) => NetInfo.addEventListener(listener);
