import { type PropsWithChildren, type RefObject, use, useEffect } from 'react';
import type { View } from 'react-native';

import { PartInFront, findHeading, moveFocus } from '../access';
import { openOverlay } from './openOverlays';
import { IsScreenInFront, LayerAround } from './UnderOverlays';
import { useBackPress } from './useBackPress';

interface Props {
  /** The view around all that it shows. */
  content: RefObject<View | null>;
  /** What the phone's back button does, and the Escape key in a browser. */
  onBack?: () => void;
  /** Drawn above the whole app, wherever it stands in the code. */
  isAboveAll?: boolean;
}

/** Around whatever opens over a page: takes the focus to its title, and puts what it covers out of reach. */
export function InFront({ content, onBack, isAboveAll = false, children }: PropsWithChildren<Props>) {
  const around = use(LayerAround);
  const layer = isAboveAll ? undefined : around;
  const isScreenInFront = use(IsScreenInFront);
  useEffect(() => (isScreenInFront ? openOverlay({ content, layer }) : undefined), [content, layer, isScreenInFront]);
  useEffect(() => moveFocus(() => [findHeading(content), content.current]), [content]);
  useBackPress(content, onBack);
  return <PartInFront value={content}>{children}</PartInFront>;
}
