import { persistedStorageByMemberId } from './memberScopedStorage';
import { createMemberScopedStore } from './memberScopedStore';
import { persistedStorage } from './persistedStorage';

let memberId: string | null;
const storage = persistedStorageByMemberId(() => memberId);

const makeStore = (name: string) =>
  createMemberScopedStore(
    { name, storage, initial: { brands: [] as string[], open: '' }, saved: ['brands'] },
    (set) => ({
      add: (brand: string) => set((state) => ({ brands: [...state.brands, brand] })),
    }),
  );

const signIn = async (store: ReturnType<typeof makeStore>, id: string | null) => {
  memberId = id;
  await store.persist.rehydrate();
};

it("gives each member their own things back, and nobody another's", async () => {
  const store = makeStore('own');
  await signIn(store, null);
  store.getState().add('seen by a visitor');
  expect(store.getState().isHydratedForCurrentMember()).toBe(false);

  await signIn(store, 'ada');
  expect(store.getState().brands).toEqual([]);
  store.getState().add('Larkfield');
  await signIn(store, 'ben');
  expect(store.getState().brands).toEqual([]);
  await signIn(store, 'ada');
  expect(store.getState()).toMatchObject({ brands: ['Larkfield'], _hydrationMemberId: 'ada' });
  expect(store.getState().isHydratedForCurrentMember()).toBe(true);
});

it('a change between a new sign-in and the load goes on top of what the new member had', async () => {
  const store = makeStore('window');
  await signIn(store, 'ben');
  store.getState().add('Tessel');
  await signIn(store, 'ada');
  store.getState().add('Larkfield');

  memberId = 'ben';
  expect(store.getState().isHydratedForCurrentMember()).toBe(false);
  store.getState().add('Moorgate');
  await store.persist.rehydrate();
  expect(store.getState().brands).toEqual(['Tessel', 'Moorgate']);
  await signIn(store, 'ada');
  expect(store.getState().brands).toEqual(['Larkfield']);
});

it('starts anew over a text that nobody can read', async () => {
  const store = makeStore('torn');
  await signIn(store, 'ada');
  store.getState().add('Larkfield');
  memberId = 'ben';
  persistedStorage.setItem('torn/ben', '{"state":');
  await store.persist.rehydrate();
  expect(store.getState()).toMatchObject({ brands: [], _hydrationMemberId: 'ben' });
});
