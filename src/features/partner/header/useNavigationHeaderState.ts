import { useRef, useState } from 'react';
import type { NativeScrollEvent, NativeSyntheticEvent } from 'react-native';

import { theme, useFontScale, useInsets } from '@/design-system';

/** Over the cover, below its beginning, and once the partner's name has passed under the header. */
export type HeaderState = 'transparent-mirror' | 'transparent' | 'visible';

const LEAST_BAR_HEIGHT = 40;

/** A line of the title, with its space above and below. */
const barHeight = (fontScale: number) =>
  Math.max(LEAST_BAR_HEIGHT, theme.textVariants.header_title.lineHeight * fontScale + 2 * theme.spacing.s2);

/** Lets the header follow the page's scrolling. */
export function useNavigationHeaderState() {
  const collapsed = useInsets().top;
  const expanded = collapsed + barHeight(useFontScale());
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
    top: { collapsed, expanded },
  };
}
