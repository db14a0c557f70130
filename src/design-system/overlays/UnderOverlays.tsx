import { useIsFocused } from 'expo-router';
import { type PropsWithChildren, createContext, use, useEffect, useRef, useState, useSyncExternalStore } from 'react';
import { View } from 'react-native';

import { findHeading, moveFocus } from '../access';
import { type Layer, hold, isUnderOverlay, onOverlaysChange, partInFront } from './openOverlays';
import { reachOf } from './reachOf';

export const LayerAround = createContext<Layer | undefined>(undefined);

export const IsScreenInFront = createContext(true);

/**
 * Covered, it's out of reach of the keyboard and of screen readers. In front again, it has the focus where the member
 * had it, or else at its title.
 */
function Coverable({ layer, isCovered, children }: PropsWithChildren<{ layer: Layer; isCovered: boolean }>) {
  const hasBeenInFront = useRef(false);
  useEffect(() => {
    if (isCovered) return;
    // What opens above at this moment takes the focus itself.
    if (hasBeenInFront.current && !isUnderOverlay(layer)) moveFocus(() => [layer.held, findHeading(partInFront())]);
    hasBeenInFront.current = true;
    if (layer.around) hold(layer.around, layer.held);
  }, [isCovered, layer]);
  return (
    <LayerAround value={layer}>
      <View style={{ flex: 1 }} {...reachOf({ isCovered, onHold: (view) => hold(layer, view) })}>
        {children}
      </View>
    </LayerAround>
  );
}

function useLayer() {
  const around = use(LayerAround);
  return useState<Layer>({ around })[0];
}

/** Holds what prompts and sheets open above. */
export function UnderOverlays({ children }: PropsWithChildren) {
  const layer = useLayer();
  const isCovered = useSyncExternalStore(onOverlaysChange, () => isUnderOverlay(layer));
  return (
    <Coverable layer={layer} isCovered={isCovered}>
      {children}
    </Coverable>
  );
}

/** Holds a screen above which others open that leave it in sight. */
export function UnderScreens({ children }: PropsWithChildren) {
  const layer = useLayer();
  const isInFront = useIsFocused();
  return (
    <IsScreenInFront value={isInFront}>
      <Coverable layer={layer} isCovered={!isInFront}>
        {children}
      </Coverable>
    </IsScreenInFront>
  );
}
