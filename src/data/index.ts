export { calculateNavigationTarget } from './adverts/calculateNavigationTarget';
export {
  prefetchEnrichedFeedPosts,
  useGetEnrichedPlacements,
  useGetEnrichedPlacementsWithEnrichedFeedPosts,
} from './adverts/enrichedPlacements';
export { buildFallbackPostsPathForKeywords } from './adverts/feedPosts';
export { type PlacementContent, useGetPlacementContent } from './adverts/placementContent';
export { type Placement, type PlacementsRequest, useGetPlacementsQueryKeys } from './adverts/placements';
export type { EnrichedPlacement, PlacementSlots, PlacementState } from './adverts/slots';

export {
  type Benefit,
  type BenefitAccessDetails,
  benefitForChannelOptions,
  benefitOptions,
  getBenefit,
  useGetBenefit,
  useGetBenefitAccessDetails,
} from './benefits/benefits';
export { type BenefitTag, calculateBenefitTags, calculateBenefitTagsTrackingData } from './benefits/benefitTags';
export {
  type EnrichedBenefit,
  fetchEnrichedBenefit,
  useGetEnrichedBenefit,
  useGetEnrichedBenefits,
} from './benefits/enrichedBenefits';
export { transformMarketplaceBenefitResponseToBenefitResponse } from './benefits/normaliseBenefit';
export { useGetPartnerBenefits } from './benefits/partnerBenefits';
export { type RecommendationItem, useGetRecommendations } from './benefits/recommendations';
export {
  calculateTimespanUnits,
  calculateUTCTimespanFromNow,
  calculateUTCTimespanUnitsFromNow,
} from './benefits/timeSpans';

export {
  type CategoryMap,
  type CategoryRecord,
  getCategory,
  isSubCategory,
  isTopLevelCategory,
  prefetchCategories,
  trimCategoryName,
  useGetCategories,
  useGetCategory,
  useGetSubcategories,
} from './brands/categories';
export { getEnrichedPartner } from './brands/enrichedPartner';
export { isUUID } from './brands/isUUID';
export {
  type PartnerMap,
  type PartnerRecord,
  PartnerRank,
  getPartner,
  prefetchPartners,
  useGetAllPartners,
  useGetPartner,
  useGetPartners,
} from './brands/partners';

export { listOfGood } from './answers';
export { CampaignPageSchema } from './documents/campaignPageSchema';
export {
  type DocumentsRequest,
  type PayloadListResponse,
  getPayloadCMS,
  prefetchGetPayloadCMS,
  useGetPayloadCMS,
  useGetPayloadCMSCustomEndpoint,
} from './documents/documents';

/** The parts that editors' documents are made of. */
export * as forms from './documents/forms';

export { type EnrichedFeedResult, type FeedItem, useGetEnrichedFeed } from './feeds/enrichedFeed';
export { type FeedPage, type FeedParams, getFeed, prependFeedFilters, useGetFeed } from './feeds/feeds';
export { type MarketplaceList, getList, useGetList } from './feeds/lists';
export { type Post, getPost, useGetPost } from './feeds/posts';

export {
  ERROR_CODES,
  type GiveawayAccessAction,
  SUCCESS_CODES,
  calculateGiveawayAction,
} from './giveaways/giveawayAccess';
export { useMemberScopedGiveawayEntryStore } from './giveaways/giveawayEntryStore';
export {
  type GiveawayProps,
  isTrackableGiveaway,
  mapGiveawayAccessResultToGiveawayProps,
} from './giveaways/giveawayProps';
export { type EnrichedGiveaway, type GiveawayDetails, usePostGiveawayEntry } from './giveaways/giveaways';
export { type GiveawayAccessResult, useGiveawayAccess } from './giveaways/useGiveawayAccess';

export { type Combine, type ItemState, isPlaceholderId, placeholderIds } from './itemStates';

export { registerEmailPreferences, usePostMemberEmailPreferences } from './saved/emailPreferences';
export { type SavedIds, type SavedItem, useGetSaved } from './saved/savedItems';
export {
  type SaveablePerk,
  useSaveOffer,
  useSavePartner,
  useSavePerk,
  useUnsaveOffer,
  useUnsavePartner,
  useUnsavePerk,
} from './saved/savedMutations';
export { useSavedBrandsStore, useSavedOffersStore } from './saved/savedStores';

export { rehydrateMemberScopedStores, useInitaliseData } from './useInitaliseData';
