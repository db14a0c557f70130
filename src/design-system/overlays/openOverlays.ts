import type { RefObject } from 'react';
import type { View } from 'react-native';

/** A part of the app that something may cover. It can lie in another. */
export interface Layer {
  around?: Layer;
  /** What the member pressed there last, or had the focus on. */
  held?: View;
}

export interface Overlay {
  content: RefObject<View | null>;
  /** Where it stands itself, unless that is above everything. */
  layer?: Layer;
}

const standsIn = (place: Layer | undefined, layer: Layer): boolean =>
  place !== undefined && (place === layer || standsIn(place.around, layer));

let overlays: readonly Overlay[] = [];
const listeners = new Set<() => void>();

function change(next: readonly Overlay[]) {
  overlays = next;
  listeners.forEach((listener) => listener());
}

export function openOverlay(overlay: Overlay) {
  change([...overlays, overlay]);
  return () => change(overlays.filter((other) => other !== overlay));
}

export function onOverlaysChange(listener: () => void) {
  listeners.add(listener);
  return () => void listeners.delete(listener);
}

/** Whether one of the overlays lies over the layer. */
export const isUnderOverlay = (layer: Layer) => overlays.some((overlay) => !standsIn(overlay.layer, layer));

/** The uppermost of all overlays. */
export const partInFront = () => overlays.at(-1)?.content;

export function hold(layer: Layer, view: View | undefined) {
  layer.held = view;
}
