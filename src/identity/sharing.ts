/** Callers that come while a call runs get its outcome; their own arguments don't count. */
export function sharing<Args extends unknown[], Result>(call: (...args: Args) => Promise<Result>) {
  let pending: Promise<Result> | undefined;
  return {
    call: (...args: Args) => {
      if (!pending) {
        const started = call(...args).finally(() => {
          if (pending === started) pending = undefined;
        });
        pending = started;
      }
      return pending;
    },
    isPending: () => pending !== undefined,
    /** The next caller starts anew. */
    letGo: () => {
      pending = undefined;
    },
  };
}
