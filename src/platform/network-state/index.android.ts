import { needNativePart } from '@/platform/native-part';

import type { FollowNetwork } from './types';

/** Never fails: a phone that can't tell counts as online. */
export const followNetwork: FollowNetwork = (listener) => {
  let isOver = false;
  let stop = () => {};
  async function begin() {
    needNativePart('RNCNetInfo');
    const { addEventListener } = await import('@react-native-community/netinfo');
    if (!isOver) stop = addEventListener(listener);
  }
  begin().catch(() => {});
  return () => {
    isOver = true;
    stop();
  };
};
