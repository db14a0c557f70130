export { jsonStorage } from './jsonStorage';
export { type MemberScopedStorage, persistedStorageByMemberId } from './memberScopedStorage';
export { createMemberScopedStore } from './memberScopedStore';
export { persistedStorage, protectedPersistedStorage, registerStorageFailure, textStorage } from './persistedStorage';
