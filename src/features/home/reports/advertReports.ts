import type { AdvertSectionProps, SlotItem } from '../sections/adverts/useAdvertSlots';
import type { SectionPressEvent } from '../sections/sectionHost';
import type { SectionReports } from './sectionReports';

const advertOf = ({ placementData }: SlotItem) => ({
  adId: placementData?.adId,
  flightId: placementData?.flightId,
  priorityId: placementData?.priorityId,
  flagName: placementData?.experimentName,
  flagVariant: placementData?.experimentVariant,
});

const impressionUrls = ({ placementData }: SlotItem) => ({
  impressionUrl: placementData?.impressionUrl,
  thirdPartyImpressionUrl: placementData?.thirdPartyImpressionUrl,
});

const clickUrls = ({ placementData }: SlotItem) => ({
  clickUrl: placementData?.clickUrl,
  thirdPartyClickUrl: placementData?.thirdPartyClickUrl,
});

export function promoReports({
  keywords,
}: AdvertSectionProps): SectionReports<SlotItem, { item: SlotItem; index: number }> {
  const describe = (item: SlotItem) => ({
    placement: 'highlight',
    contentType: item.content?.type ?? 'content highlight',
    postId: item.id,
    partnerId: item.content?.partnerId,
    feedType: keywords,
    shoppable: 'shoppable',
    ...advertOf(item),
  });
  return {
    seen: (item) => (item.id ? { ...describe(item), ...impressionUrls(item), isSaveable: 'TRUE' } : undefined),
    pressed: ({ item }) => ({ ...describe(item), ...clickUrls(item), linkDestination: item.content?.link }),
  };
}

const describePlacement = (item: SlotItem) => {
  const { name, benefitId, type, partnerId } = item.content ?? {};
  const advert = advertOf(item);
  return {
    placement: 'discover-offers',
    contentName: name ?? '',
    benefitId: benefitId ?? '',
    contentType: type ?? 'content highlight',
    partnerId: partnerId ?? '',
    shoppable: 'shoppable',
    ...advert,
    adId: advert.adId ?? '',
  };
};

export const placementReports: SectionReports<SlotItem, SectionPressEvent<SlotItem>> = {
  seen: (item) => ({ ...describePlacement(item), ...impressionUrls(item), isSaveable: 'FALSE' }),
  pressed: (press) =>
    press.type === 'content'
      ? { ...describePlacement(press.item), ...clickUrls(press.item), linkDestination: press.item.content?.link ?? '' }
      : undefined,
};
