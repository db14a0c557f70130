import { storageByMemberId } from '@/identity';
import { type MemberScopedStorage, createMemberScopedStore } from '@/storage';

interface GraduatedModalState {
  hasSeenGraduateFakeDoorModal: boolean;
  hasSeenGraduatedModal: boolean;
  showWillBecomeGradModal: boolean;
  expiryAlertsDisabled: boolean;
  /** ISO date and time. */
  lastSeenReverifyModalDate?: string;
  /** The banner about the status on the home tab was dismissed. */
  closeHomeScreenComponent: boolean;
  hasUserBecomeStuck: boolean;
}

const initial: GraduatedModalState = {
  hasSeenGraduateFakeDoorModal: false,
  hasSeenGraduatedModal: false,
  showWillBecomeGradModal: false,
  expiryAlertsDisabled: false,
  lastSeenReverifyModalDate: undefined,
  closeHomeScreenComponent: false,
  hasUserBecomeStuck: false,
};

/** What the member has seen and decided while their status ran out. */
export const generateMemberScopedGraduatedModalStore = (storage: MemberScopedStorage) =>
  createMemberScopedStore({ name: 'graduated-modal-storage', storage, initial }, (set) => ({
    setHasSeenGraduateFakeDoorModal: (hasSeenGraduateFakeDoorModal: boolean) => set({ hasSeenGraduateFakeDoorModal }),
    setHasSeenGraduatedModal: (hasSeenGraduatedModal: boolean) => set({ hasSeenGraduatedModal }),
    setShowWillBecomeGradModal: (showWillBecomeGradModal: boolean) => set({ showWillBecomeGradModal }),
    setExpiryAlertsDisabled: (expiryAlertsDisabled: boolean) => set({ expiryAlertsDisabled }),
    setLastSeenReverifyModalDate: (lastSeenReverifyModalDate: string) => set({ lastSeenReverifyModalDate }),
    setCloseHomeScreenComponent: (closeHomeScreenComponent: boolean) => set({ closeHomeScreenComponent }),
    setHasUserBecomeStuck: (hasUserBecomeStuck: boolean) => set({ hasUserBecomeStuck }),
    clear: () => set(initial),
  }));

export const useMemberScopedGraduatedModalStore = generateMemberScopedGraduatedModalStore(storageByMemberId);
