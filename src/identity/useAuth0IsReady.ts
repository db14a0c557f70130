import { useEffect } from 'react';

import { initialise } from './renewal';
import { useAuth0Store } from './useAuth0Store';

let hasStarted = false;

/**
 * True as soon as it's known who is signed in. The first use starts the renewal of credentials, which then goes on as
 * long as the app runs.
 */
export function useAuth0IsReady() {
  useEffect(() => {
    if (hasStarted) return;
    hasStarted = true;
    void initialise();
  }, []);
  return useAuth0Store((state) => !state.isLoading);
}
