import type { Href } from 'expo-router';
import { create } from 'zustand';

interface DeferredLink {
  route?: Href;
  /** When `route` came, in milliseconds since 1970. */
  routeAddedAt?: number;
  setRoute(route: Href): void;
  clearRoute(): void;
}

/** Where the link leads that made somebody install the app. */
export const useDeferredLinkStore = create<DeferredLink>()((set) => ({
  route: undefined,
  routeAddedAt: undefined,
  setRoute: (route) => set({ route, routeAddedAt: Date.now() }),
  clearRoute: () => set({ route: undefined }),
}));
