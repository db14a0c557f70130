import { useRef, useState } from 'react';
import type { NativeScrollEvent, NativeSyntheticEvent } from 'react-native';

import { useInsets } from '@/design-system';

/** Over the cover, below its beginning, and once the partner's name has passed under the header. */
export type HeaderState = 'transparent-mirror' | 'transparent' | 'visible';

const BAR_HEIGHT = 40;

/** Lets the header follow the page's scrolling. */
export function useNavigationHeaderState() {
  const collapsed = useInsets().top;
  const nameTop = useRef(Infinity);
  const [state, setState] = useState<HeaderState>('transparent-mirror');

  function onScroll({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) {
    const { y } = nativeEvent.contentOffset;
    if (y <= collapsed) setState('transparent-mirror');
    else setState(y > nameTop.current - collapsed ? 'visible' : 'transparent');
  }

  return {
    state,
    onScroll,
    onNameMoved(top: number) {
      nameTop.current = top;
    },
    /** What the header takes from the top of the page, without and with its title bar. */
    top: { collapsed, expanded: collapsed + BAR_HEIGHT },
  };
}
