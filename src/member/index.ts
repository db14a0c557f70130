export * from './account';
export { type MemberType, updateMemberRegion, useAuthStore, useSupportedRegion } from './authStore';
export { useAllFlags, useFlag, useFlagOverrides } from './flags';
export { useDebugAdsStore } from './flagStores';
export { generateMemberScopedGraduatedModalStore, useMemberScopedGraduatedModalStore } from './graduatedModalStore';
export { EXPIRY_THRESHOLD, SHOW_REVERIFY_MODAL_INTERVAL, daysUntil, useLifecycleManagement } from './lifecycle';
export { type ModalKind, type SignInVariant, generateMemberScopedModalStore, useMemberScopedModalStore } from './modalStore';
export { generateInitialMemberData } from './placeholderMember';
export {
  DEFAULT_LOCALE,
  DEFAULT_REGION,
  SUPPORTED_REGIONS,
  SUPPORTED_REGIONS_DEFAULT_LOCALES,
  isSupportedRegion,
} from './regions';
export { type LoginWithAuth0Result, useAuth } from './signIn';
export { calculateMemberType, useSyncMemberState } from './useSyncMemberState';
export {
  type JourneyAnswer,
  generateMemberScopedOnboardingFlowStore,
  useMemberScopedOnboardingFlowStore,
} from './onboardingFlowStore';
export { useOnboardingStore } from './onboardingStore';
