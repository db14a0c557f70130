export {
  type MemberAccount,
  optimisticallyUpdateGetMemberAccount,
  refetchGetMemberAccount,
  registerAccountChange,
  useGetMemberAccount,
} from './account/account';
export { type MemberStatus, checkAccount, useAccountCheck, useMemberStatus } from './account/accountCheck';
export {
  EXPIRY_THRESHOLD,
  SHOW_REVERIFY_MODAL_INTERVAL,
  getDaysTillDate,
  getDaysToExpiry,
  isRenewed,
  useLifecycleManagement,
} from './account/lifecycle';
export { type MemberType, updateMemberRegion, useAuthStore, useSupportedRegion } from './authStore';
export { rememberedAccount } from './account/rememberedAccount';
export { followMember } from './followMember';
export { isQuorvexStaff } from './isQuorvexStaff';
export { useAllFlags, useClient, useFlag, useFlagOverrides } from './flags/useFlag';
export { SUPPORTED_REGIONS, SUPPORTED_REGIONS_DEFAULT_LOCALES, defaultLocaleOf, isSupportedRegion } from './regions';
export { showProblem } from './sign-in/showProblem';
export { useAuth } from './sign-in/useAuth';
export { useSignOut } from './sign-in/useSignOut';
export { useDebugAdsStore } from './stores/debugAdsStore';
export { useMemberScopedGraduatedModalStore } from './stores/graduatedModalStore';
export { type ModalKind, type SignInVariant, useMemberScopedModalStore } from './stores/modalStore';
export { type JourneyAnswer, useMemberScopedOnboardingFlowStore } from './stores/onboardingFlowStore';
export { useOnboardingStore } from './stores/onboardingStore';
export { type RecentSearchTerm, useSearchStore } from './stores/searchStore';
export { useSyncMemberState } from './useSyncMemberState';
