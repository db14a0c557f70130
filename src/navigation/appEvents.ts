import mitt from 'mitt';

/** Happenings that one part of the app tells another, which may not be on screen at all. */
export const appEvents = mitt<{
  /** Also comes when the search tab is already open. */
  onSearchTabPress: void;
}>();
