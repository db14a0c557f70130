import { storageByMemberId } from '@/identity';
import { type MemberScopedStorage, createMemberScopedStore } from '@/storage';

/** Giveaways that the member entered on this device and whose result they haven't seen. The service doesn't tell. */
export const generateMemberScopedGiveawayEntryStore = (storage: MemberScopedStorage) =>
  createMemberScopedStore(
    { name: 'useGiveawayEntryStore-storage', storage, initial: { entries: [] as string[] } },
    (set) => ({
      addGiveawayEntry: (id: string) =>
        set(({ entries }) => (entries.includes(id) ? {} : { entries: [...entries, id] })),
      removeGiveawayEntry: (id: string) => set(({ entries }) => ({ entries: entries.filter((entry) => entry !== id) })),
      clear: () => set({ entries: [] }),
    }),
  );

export const useMemberScopedGiveawayEntryStore = generateMemberScopedGiveawayEntryStore(storageByMemberId);
