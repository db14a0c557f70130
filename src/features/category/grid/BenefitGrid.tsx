import { router } from 'expo-router';
import type { ComponentProps } from 'react';

import { type FeedItem, refetchMissing } from '@/data';
import {
  Box,
  ColumnComponent,
  ItemSeparatorComponent,
  List,
  type ListProps,
  Spinner,
  UnreachableNotice,
  useHasLargeLetters,
  useResponsive,
  useScreenContainerStyles,
} from '@/design-system';
import { hrefToPath, partnerHref } from '@/links';
import { track } from '@/reporting';
import { type BenefitItem, BenefitTile, LOADING_ITEM, type Properties } from '@/sections';

import { NoOffers } from './NoOffers';
import type { BenefitPages } from './useBenefitFeed';

/** As many as a phone shows. */
const STILL_LOADING = Array.from({ length: 6 }, () => ({ data: LOADING_ITEM }));

interface Props extends BenefitPages, Pick<ComponentProps<typeof BenefitTile>, 'trackingPlacement' | 'context'> {
  /** From `usePageReports`. */
  reporting: Pick<ListProps<BenefitItem>, 'isVisible' | 'onItemsImpressionChanged'>;
  /** What analytics are told of a press. */
  pressed: (item: FeedItem, linkDestination: string) => Properties;
}

/** A screen full of benefits, which goes on as the member scrolls. */
export function BenefitGrid(props: Props) {
  const { items, isLoading, isUnreachable, loadMore, hasMore, reporting, pressed, trackingPlacement, context } = props;
  const { isGtTablet, isDesktop } = useResponsive();
  const { contentContainer } = useScreenContainerStyles();
  const columns = isDesktop ? 4 : isGtTablet ? 3 : 2;
  const hasLargeLetters = useHasLargeLetters();

  function open({ data }: BenefitItem, position: number) {
    const { benefit, partner } = data;
    if (!benefit || !partner) return;
    const page = partnerHref(partner.id, benefit.id);
    void track('content interaction', { ...pressed(data, hrefToPath(page)), position });
    router.push(page);
  }

  const end = isUnreachable && loadMore ? <UnreachableNotice onRetry={loadMore} /> : <Spinner />;
  return (
    <List
      {...reporting}
      numColumns={hasLargeLetters ? Math.ceil(columns / 2) : columns}
      data={isLoading && items.length === 0 ? STILL_LOADING : items}
      keyExtractor={({ data }, index) => data.benefit?.id ?? `${index}`}
      contentContainerStyle={contentContainer}
      onEndReached={() => void loadMore?.()}
      onEndReachedThreshold={0.5}
      ListEmptyComponent={isUnreachable ? <UnreachableNotice onRetry={refetchMissing} /> : <NoOffers />}
      ListFooterComponent={hasMore ? end : <Box marginBottom="s8" />}
      renderItem={({ item, index }) => (
        <ColumnComponent>
          <BenefitTile
            item={item}
            width="100%"
            trackingPlacement={trackingPlacement}
            context={context}
            testID={`infinite-list-perk-card-${item.data.benefit?.id ?? index}`}
            onPress={() => open(item, index)}
          />
          {/* Not the list's own, which leaves out the last card only: it would end lower than the one beside it. */}
          <ItemSeparatorComponent />
        </ColumnComponent>
      )}
    />
  );
}
