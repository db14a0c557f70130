import { create } from 'zustand';
import { persist } from 'zustand/middleware';

import { jsonStorage } from './jsonStorage';
import { type MemberScopedStorage, isMember } from './memberScopedStorage';

export interface MemberScopedStoreState {
  /** Member for whom the store was last loaded; "" before the first load. */
  _hydrationMemberId: string;
  isHydratedForCurrentMember(): boolean;
  setHydrationMemberId(memberId: string): void;
}

interface StoreOptions<Data> {
  name: string;
  storage: MemberScopedStorage;
  /** What a member starts with. */
  initial: Data;
  /** Fields that are saved; all of them unless given. */
  saved?: (keyof Data)[];
}

/** Takes the fields to change, or a function that works them out of the state. */
type SetState<State> = (change: Partial<State> | ((state: State) => Partial<State>)) => void;

/**
 * A store that belongs to the signed-in member. It loads when `persist.rehydrate` is called, at start-up and at each
 * change of member. A change made in between first loads the new member's state, so nobody's things reach another.
 */
export function createMemberScopedStore<Data extends object, Actions extends object>(
  { name, storage, initial, saved = Object.keys(initial) as (keyof Data)[] }: StoreOptions<Data>,
  actions: (set: SetState<Data>, get: () => Data) => Actions,
) {
  type State = Data & Actions & MemberScopedStoreState;
  const pick = (state: Data) => Object.fromEntries(saved.map((field) => [field, state[field]]));
  let loadedFor: string | undefined;

  const store = create<State>()(
    persist(
      (set, get) => {
        const setOwn: SetState<Data> = (change) => {
          if (loadedFor !== storage.getStorageMemberId()) void store.persist.rehydrate();
          set(change as Partial<State>);
        };
        return {
          ...initial,
          ...actions(setOwn, get),
          _hydrationMemberId: '',
          isHydratedForCurrentMember: () => {
            const memberId = storage.getStorageMemberId();
            return isMember(memberId) && get()._hydrationMemberId === memberId;
          },
          setHydrationMemberId: (memberId) => set({ _hydrationMemberId: memberId } as Partial<State>),
        };
      },
      {
        name,
        storage: jsonStorage<object>(storage),
        skipHydration: true,
        partialize: (state) => ({ ...pick(state), _hydrationMemberId: state._hydrationMemberId }),
        merge: (stored, current) => ({ ...current, ...pick(initial), ...(stored as object | undefined) }),
        onRehydrateStorage: () => {
          const memberId = storage.getStorageMemberId();
          return (state) => {
            if (!state) return;
            loadedFor = memberId;
            state.setHydrationMemberId(memberId);
          };
        },
      },
    ),
  );
  return store;
}
