import type { Href } from 'expo-router';
import { create } from 'zustand';

interface PendingLink {
  route?: Href;
  setRoute(route: Href): void;
  clearRoute(): void;
}

/** Where a link wanted to lead when a flow came in between. The flow sends the member on to it when it ends. */
export const usePendingLinkStore = create<PendingLink>()((set) => ({
  route: undefined,
  setRoute: (route) => set({ route }),
  clearRoute: () => set({ route: undefined }),
}));
