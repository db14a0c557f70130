/** Null while it isn't known. */
export interface NetworkState {
  isConnected: boolean | null;
  /** A connection may lead nowhere, as before the sign-in to a café's network. */
  isInternetReachable: boolean | null;
}

/** Tells the state now and whenever it changes. Gives the function that ends this. */
export type FollowNetwork = (listener: (state: NetworkState) => void) => () => void;
