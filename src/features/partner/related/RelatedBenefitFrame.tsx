import type { PropsWithChildren } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';

import { ContentInfoLauncher, Saveable, type SaveablePosition, benefitToSaveableBenefitProps } from '@/cards';
import type { FeedItem } from '@/data';

import type { RelatedFeed } from './relatedBenefits';

type Props = PropsWithChildren<{
  item: FeedItem;
  feedName: RelatedFeed;
  /** On whose page it is shown. */
  partnerId: string;
  heart: { position: SaveablePosition; variation?: 'on-image'; style?: StyleProp<ViewStyle> };
}>;

/** Lays the heart, and for staff the help button, over the card of a benefit. */
export function RelatedBenefitFrame({ item: { benefit }, feedName, partnerId, heart, children }: Props) {
  return (
    <ContentInfoLauncher
      position="top-left"
      contentId={benefit?.id ?? ''}
      contentType="benefit"
      context={{ personalised: 'false', source: 'feed', feedName, feedFilters: partnerId }}
    >
      <Saveable type="benefit" benefit={benefitToSaveableBenefitProps(benefit)} trackingPlacement={feedName} {...heart}>
        {children}
      </Saveable>
    </ContentInfoLauncher>
  );
}
