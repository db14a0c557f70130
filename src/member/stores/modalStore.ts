import { storageByMemberId } from '@/identity';
import { type MemberScopedStorage, createMemberScopedStore } from '@/storage';

export type ModalKind = 'sign-in' | 'verify' | 'reverify' | 'notification-opt-in';

/** What the sign-in prompt talks about. */
export type SignInVariant = 'saved' | 'games';

interface ModalState {
  modal?: ModalKind;
  /** Where to go back to after the prompt. */
  returnHref?: string;
  signInVariant: SignInVariant;
  /** Dates come back from storage as texts. */
  lastOpenedAt: Partial<Record<ModalKind, Date | string>>;
}

const initial: ModalState = { modal: undefined, returnHref: undefined, signInVariant: 'saved', lastOpenedAt: {} };

/** The one prompt that is open; the last one opened wins. */
export const generateMemberScopedModalStore = (storage: MemberScopedStorage) =>
  createMemberScopedStore(
    { name: 'modal-store-storage', storage, initial, saved: ['modal', 'lastOpenedAt'] },
    (set, get) => ({
      openModal: (modal: ModalKind, options: Partial<Pick<ModalState, 'returnHref' | 'signInVariant'>> = {}) =>
        set(({ lastOpenedAt }) => ({
          modal,
          returnHref: modal === 'notification-opt-in' ? undefined : options.returnHref,
          signInVariant: (modal === 'sign-in' && options.signInVariant) || 'saved',
          lastOpenedAt: { ...lastOpenedAt, [modal]: new Date() },
        })),
      closeModal: () => set({ modal: undefined, returnHref: undefined, signInVariant: 'saved' }),
      getLastOpenedAt: (modal: ModalKind) => get().lastOpenedAt[modal],
    }),
  );

export const useMemberScopedModalStore = generateMemberScopedModalStore(storageByMemberId);
