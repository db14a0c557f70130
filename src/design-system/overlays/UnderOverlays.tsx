import {
  type PropsWithChildren,
  type RefObject,
  createContext,
  use,
  useEffect,
  useState,
  useSyncExternalStore,
} from 'react';
import { View } from 'react-native';

import { type Layer, onOverlaysChange, openOverlay, overlayAbove } from './openOverlays';
import { outOfReach } from './outOfReach';

const LayerAround = createContext<Layer | undefined>(undefined);

/** Holds what prompts and sheets open above: meanwhile neither the keyboard nor a screen reader gets into it. */
export function UnderOverlays({ children }: PropsWithChildren) {
  const around = use(LayerAround);
  const [layer] = useState<Layer>({ around });
  const overlay = useSyncExternalStore(onOverlaysChange, () => overlayAbove(layer));
  return (
    <LayerAround value={layer}>
      <View style={{ flex: 1 }} {...(overlay && outOfReach(overlay.content))}>
        {children}
      </View>
    </LayerAround>
  );
}

interface Covering {
  isOpen?: boolean;
  /** Drawn above the whole app, wherever it stands in the code. */
  isAboveAll?: boolean;
}

/** Puts what lies under an overlay out of reach. */
export function useCovering(content: RefObject<View | null>, { isOpen = true, isAboveAll = false }: Covering = {}) {
  const around = use(LayerAround);
  const layer = isAboveAll ? undefined : around;
  useEffect(() => (isOpen ? openOverlay({ content, layer }) : undefined), [content, isOpen, layer]);
}
