import {
  type ContentInfoLauncherProps,
  ContentInfoLauncher,
  PerkCard,
  Saveable,
  benefitToSaveableBenefitProps,
  useTag,
} from '@/cards';

import type { BenefitItem } from './benefitItems';

type BenefitTileProps = {
  item: BenefitItem;
  trackingPlacement?: string;
  context: ContentInfoLauncherProps['context'];
  onPress: () => void;
  testID: string;
};

/** One benefit of a row. */
export function BenefitTile({
  item: { data, feedType },
  trackingPlacement,
  context,
  onPress,
  testID,
}: BenefitTileProps) {
  const { calculateBenefitTagProps } = useTag();
  const { benefit, partner } = data;
  return (
    <ContentInfoLauncher contentId={benefit?.id ?? ''} contentType="benefit" context={context}>
      <Saveable
        type="benefit"
        position="bottom-right"
        benefit={benefitToSaveableBenefitProps(benefit)}
        trackingPlacement={trackingPlacement}
        trackingFeedType={feedType}
      >
        <PerkCard
          testID={testID}
          imageUrl={benefit?.defaultImageUrl}
          title={partner?.displayName}
          text={benefit?.displayName}
          partnerLogoUrl={partner?.logo}
          tag={calculateBenefitTagProps(benefit)}
          onPress={onPress}
        />
      </Saveable>
    </ContentInfoLauncher>
  );
}
