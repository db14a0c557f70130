export { jsonStorage } from './jsonStorage';
export { type MemberScopedStorage, registerMemberId, storageByMemberId } from './memberScopedStorage';
export { createMemberScopedStore } from './memberScopedStore';
export { persistedStorage, protectedPersistedStorage } from './persistedStorage';
