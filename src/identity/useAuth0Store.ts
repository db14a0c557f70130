import { persist } from 'zustand/middleware';
import { createWithEqualityFn } from 'zustand/traditional';

import type { Credentials } from '@/platform/identity-provider';
import { jsonStorage, protectedPersistedStorage } from '@/storage';

import { type IdTokenProfileClaims, getAccessTokenClaims, getIdTokenProfileClaims } from './tokenClaims';

export interface Auth0StoreState {
  /** Until it's known, once in each run of the app, whether the saved tokens still hold. */
  isLoading: boolean;
  accessToken: string | null;
  idToken: string | null;
  user: IdTokenProfileClaims | null;
  /** Subject of the access token; requests for the member name it. */
  sub: string | null;
  /** When the credentials expire, in seconds since 1970. */
  exp: number | null;
  /** Identifier of the member; set means signed in. */
  quorvex_id: string | null;
}

interface Actions {
  /** Null signs out. Throws, and changes nothing, when a token can't be decoded. */
  setStateFromCredentials(credentials: Pick<Credentials, 'accessToken' | 'idToken' | 'expiresAt'> | null): void;
}

const SIGNED_OUT = { accessToken: null, idToken: null, user: null, sub: null, exp: null, quorvex_id: null };

const isWholeState = (value: unknown): value is Auth0StoreState =>
  typeof value === 'object' && value !== null && 'isLoading' in value && 'idToken' in value && 'accessToken' in value;

/** Readers of the whole state redraw only when loading or a token changes. */
const isSame = (a: unknown, b: unknown) =>
  Object.is(a, b) ||
  (isWholeState(a) &&
    isWholeState(b) &&
    a.isLoading === b.isLoading &&
    a.idToken === b.idToken &&
    a.accessToken === b.accessToken);

/** The signed-in member's tokens and what they say. Only the operations on credentials write it. */
export const useAuth0Store = createWithEqualityFn<Auth0StoreState & Actions>()(
  persist(
    (set, get) => ({
      isLoading: true,
      ...SIGNED_OUT,
      setStateFromCredentials(credentials) {
        const { accessToken, idToken, expiresAt } = credentials ?? {};
        if (!accessToken || !idToken) {
          set({ isLoading: false, ...SIGNED_OUT });
          // A full phone takes no new text, but lets go of the old one.
          useAuth0Store.persist.clearStorage();
          return;
        }
        if (accessToken === get().accessToken && idToken === get().idToken) {
          set({ isLoading: false });
          return;
        }
        const user = getIdTokenProfileClaims(idToken);
        const { sub = null, quorvex_id = null } = getAccessTokenClaims(accessToken);
        set({ isLoading: false, accessToken, idToken, exp: expiresAt ?? null, user, sub, quorvex_id });
      },
    }),
    {
      name: 'useAuth0Store-storage',
      storage: jsonStorage(protectedPersistedStorage),
      partialize: ({ accessToken, idToken, user, sub, exp, quorvex_id }) => ({
        accessToken,
        idToken,
        user,
        sub,
        exp,
        quorvex_id,
      }),
    },
  ),
  isSame,
);

/** Lets the app go on with the tokens that it has. For the operations on credentials alone. */
export const endLoading = () => useAuth0Store.setState({ isLoading: false });
