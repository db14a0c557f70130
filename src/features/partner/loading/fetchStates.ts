interface Query {
  isFetching: boolean;
  /** It was answered, or has failed for good, at least once. */
  isFetched: boolean;
}

/** Only now there is nothing to say yet. A failure stays on the page while others ask again, or it would flicker. */
export const isFirstFetch = ({ isFetching, isFetched }: Query) => isFetching && !isFetched;

export const isFurtherFetch = ({ isFetching, isFetched }: Query) => isFetching && isFetched;
