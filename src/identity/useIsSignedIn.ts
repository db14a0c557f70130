import { useAuth0Store } from './useAuth0Store';

/** Whether a member uses the app, and no visitor. */
export const isSignedIn = () => Boolean(useAuth0Store.getState().quorvex_id);

export const useIsSignedIn = () => useAuth0Store((state) => Boolean(state.quorvex_id));
