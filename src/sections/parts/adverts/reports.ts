import type { SlotItem } from './useAdvertSlots';

/** What adverts of all kinds say of themselves. */
export const advertOf = ({ placementData }: SlotItem) => ({
  adId: placementData?.adId,
  flightId: placementData?.flightId,
  priorityId: placementData?.priorityId,
  flagName: placementData?.experimentName,
  flagVariant: placementData?.experimentVariant,
});

export const impressionUrls = ({ placementData }: SlotItem) => ({
  impressionUrl: placementData?.impressionUrl,
  thirdPartyImpressionUrl: placementData?.thirdPartyImpressionUrl,
});

export const clickUrls = ({ placementData }: SlotItem) => ({
  clickUrl: placementData?.clickUrl,
  thirdPartyClickUrl: placementData?.thirdPartyClickUrl,
});
