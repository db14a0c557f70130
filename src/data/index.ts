export { calculateNavigationTarget } from './adverts/calculateNavigationTarget';
export {
  prefetchEnrichedFeedPosts,
  useGetEnrichedPlacements,
  useGetEnrichedPlacementsWithEnrichedFeedPosts,
} from './adverts/enrichedPlacements';
export { buildFallbackPostsPathForKeywords } from './adverts/feedPosts';
export { type PlacementContent, useGetPlacementContent } from './adverts/placementContent';
export { type Placement, type PlacementsRequest, useGetPlacementsQueryKeys } from './adverts/placements';
export type { EnrichedPlacement } from './adverts/slots';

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
export { type EnrichedBenefit, fetchEnrichedBenefit, useGetEnrichedBenefits } from './benefits/enrichedBenefits';
export { transformMarketplaceBenefitResponseToBenefitResponse } from './benefits/normaliseBenefit';
export { useGetPartnerBenefits } from './benefits/partnerBenefits';
export { useGetRecommendations } from './benefits/recommendations';
export {
  calculateTimespanUnits,
  calculateUTCTimespanFromNow,
  calculateUTCTimespanUnitsFromNow,
} from './benefits/timeSpans';

export {
  type CategoryMap,
  type CategoryRecord,
  getCategory,
  isTopLevelCategory,
  trimCategoryName,
  useGetCategories,
  useGetCategory,
  useGetSubcategories,
} from './brands/categories';
export { getEnrichedPartner } from './brands/enrichedPartner';
export { isUUID } from './brands/isUUID';
export { recordsOf } from './brands/recordMap';
export {
  type PartnerMap,
  type PartnerRecord,
  PartnerRank,
  getPartner,
  useGetAllPartners,
  useGetPartner,
  useGetPartners,
} from './brands/partners';

export { listOfGood, listOfTexts, readGood, readRecord } from './answers';
export { CampaignPageSchema } from './documents/campaignPageSchema';
export {
  type PayloadListResponse,
  getPayloadCMS,
  prefetchGetPayloadCMS,
  useGetPayloadCMS,
  useGetPayloadCMSCustomEndpoint,
} from './documents/documents';

/** The parts that editors' documents are made of. */
export * as forms from './documents/forms';

export { type FeedItem, useGetEnrichedFeed } from './feeds/enrichedFeed';
export { getFeed, prependFeedFilters } from './feeds/feeds';
export { type MarketplaceList, getList, useGetList } from './feeds/lists';
export { getPost, useGetPost } from './feeds/posts';

export {
  ERROR_CODES,
  type GiveawayAccessAction,
  SUCCESS_CODES,
  calculateGiveawayAction,
  isDrawDecided,
} from './giveaways/giveawayAccess';
export { useMemberScopedGiveawayEntryStore } from './giveaways/giveawayEntryStore';
export {
  type GiveawayProps,
  isTrackableGiveaway,
  mapGiveawayAccessResultToGiveawayProps,
} from './giveaways/giveawayProps';
export { type EnrichedGiveaway, type GiveawayDetails, usePostGiveawayEntry } from './giveaways/giveaways';
export { type GiveawayAccessResult, useGiveawayAccess } from './giveaways/useGiveawayAccess';

export type { ItemState } from './itemStates';
export { refetchMissing } from './refetch';
export { stageOf, stageOfPage } from './stage';

export { HOME_DOCUMENT, promoCacheKey } from './prefetched';

export { isChoiceTakenBack, registerEmailPreferences, usePostMemberEmailPreferences } from './saved/emailPreferences';
export { type SavedIds, type SavedItem, useGetSaved } from './saved/savedItems';
export {
  useSaveOffer,
  useSavePartner,
  useSavePerk,
  useUnsaveOffer,
  useUnsavePartner,
  useUnsavePerk,
} from './saved/savedMutations';
export { useSavedBrandsStore, useSavedOffersStore } from './saved/savedStores';

export { loadMemberStores } from './loadMemberStores';
export { useInitaliseData } from './useInitaliseData';
