export { jsonStorage } from './jsonStorage';
export {
  type MemberScopedStorage,
  persistedStorageByMemberId,
  registerMemberId,
  storageByMemberId,
} from './memberScopedStorage';
export { type MemberScopedStoreState, createMemberScopedStore } from './memberScopedStore';
export { type TextStorage, persistedStorage, protectedPersistedStorage } from './persistedStorage';
