import { useAuth0Store } from './useAuth0Store';

/** True as soon as it's known who is signed in. */
export const useAuth0IsReady = () => useAuth0Store((state) => !state.isLoading);
