import {
  RecyclerViewContextProvider,
  useRecyclerViewContext,
} from '@shopify/flash-list/dist/recyclerview/RecyclerViewContextProvider';
import { type PropsWithChildren, useEffectEvent, useLayoutEffect, useRef } from 'react';

/**
 * Stands around each list. One that has lists in its rows lays those out once the inner ones are ready, and would wait
 * for ever for one that has left before: all rows would lie on top of each other. So whoever leaves says so.
 */
export function InnerList({ children }: PropsWithChildren) {
  const outer = useRecyclerViewContext();
  const awaited = useRef(new Set<string>());
  const release = useEffectEvent(() => awaited.current.forEach((id) => outer?.unmarkChildLayoutAsPending(id)));
  useLayoutEffect(() => () => release(), []);

  const context = outer && {
    ...outer,
    markChildLayoutAsPending(id: string) {
      awaited.current.add(id);
      outer.markChildLayoutAsPending(id);
    },
    unmarkChildLayoutAsPending(id: string) {
      awaited.current.delete(id);
      outer.unmarkChildLayoutAsPending(id);
    },
  };
  return <RecyclerViewContextProvider value={context}>{children}</RecyclerViewContextProvider>;
}
