import { type TextStorage, persistedStorage } from './persistedStorage';

const NO_MEMBER = 'Anon';

/** Keeps the texts of different members apart: each call works for whoever is the member at that moment. */
export interface MemberScopedStorage extends TextStorage {
  /** "Anon" while nobody is signed in. */
  getStorageMemberId(): string;
}

export function persistedStorageByMemberId(getMemberId: () => string | null | undefined): MemberScopedStorage {
  const getStorageMemberId = () => getMemberId() || NO_MEMBER;
  const own = (name: string) => `${name}/${getStorageMemberId()}`;
  return {
    getItem: (name) => persistedStorage.getItem(own(name)),
    setItem: (name, text) => persistedStorage.setItem(own(name), text),
    removeItem: (name) => persistedStorage.removeItem(own(name)),
    getStorageMemberId,
  };
}

export const isMember = (memberId: string) => memberId !== '' && memberId !== NO_MEMBER;
