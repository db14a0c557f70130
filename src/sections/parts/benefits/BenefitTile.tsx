import {
  type ContentInfoLauncherProps,
  ContentInfoLauncher,
  PerkCard,
  type PerkCardProps,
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
  width?: PerkCardProps['width'];
  testID: string;
};

/** One benefit of a row or grid. */
export function BenefitTile({
  item: { data, feedType },
  trackingPlacement,
  context,
  onPress,
  width,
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
          width={width}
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
