import { useRouter } from 'expo-router';
import { type ReactElement, useState } from 'react';
import { RefreshControl, useWindowDimensions } from 'react-native';

import { refetchMissing } from '@/data';
import {
  Box,
  CentredPage,
  ColumnComponent,
  GridContainer,
  ItemSeparatorComponent,
  List,
  Spinner,
  Text,
  UnreachableNotice,
  useInsets,
  useResponsive,
} from '@/design-system';
import { partnerHref } from '@/links';
import { useTranslation } from '@/locales';
import { track } from '@/reporting';

import { AnonOrNoSavedSection } from './AnonOrNoSavedSection';
import { FilterButtons } from './FilterButtons';
import { RenderOfferCard, RenderPartnerCard } from './SavedCards';
import { type BrandTile, type OfferTile, type SavedFilter, keyOfRow, savedRows } from './savedRows';
import { useAllSaved } from './useAllSaved';

/** Below it, three brands beside each other would be too narrow for their names. */
const WIDTH_FOR_THREE = 400;

function useColumns() {
  const { isGtTablet, isDesktop } = useResponsive();
  const { width } = useWindowDimensions();
  const onPhone = width < WIDTH_FOR_THREE ? 2 : 3;
  return { offers: isGtTablet ? 2 : 1, brands: isDesktop ? 6 : isGtTablet ? 4 : onPhone };
}

/** Without a brand there is no page to go to. */
function useOpenTile() {
  const router = useRouter();
  return {
    openOffer({ content, position }: OfferTile) {
      if (!content) return;
      const { benefit, partner } = content;
      void track('content interaction', {
        benefitId: benefit.id,
        contentName: benefit.displayName,
        contentType: benefit.type,
        linkDestination: '',
        placement: 'saved-offers',
        shoppable: 'shoppable',
        partnerId: partner?.id ?? '',
        position,
      });
      if (partner) router.push(partnerHref(partner.id, benefit.id));
    },
    openBrand({ content: partner, position }: BrandTile) {
      if (!partner) return;
      void track('content interaction', {
        partnerId: partner.id,
        contentName: partner.displayName,
        contentType: 'partner-logo',
        placement: 'saved-brands',
        shoppable: 'non-shoppable',
        linkDestination: '',
        position,
      });
      router.push(partnerHref(partner.id));
    },
  };
}

interface GridRowProps<Tile> {
  tiles: Tile[];
  columns: number;
  renderTile: (tile: Tile) => ReactElement;
}

/** The last row may have room left. */
const GridRow = <Tile extends { id: string }>({ tiles, columns, renderTile }: GridRowProps<Tile>) => (
  <GridContainer>
    <Box flexDirection="row">
      {Array.from({ length: columns }, (_, place) => (
        <ColumnComponent key={place}>{tiles[place] && renderTile(tiles[place])}</ColumnComponent>
      ))}
    </Box>
    <ItemSeparatorComponent />
  </GridContainer>
);

/** The offers and brands that the member keeps. */
export function SavedScreen() {
  const { t } = useTranslation();
  const { top, bottom } = useInsets();
  const [filterState, setFilterState] = useState<SavedFilter>('All');
  const [isRefreshing, setIsRefreshing] = useState(false);
  const { isSignedIn, state, tiles, look, isPaused, refetch } = useAllSaved();
  const { openOffer, openBrand } = useOpenTile();
  const columns = useColumns();

  async function refresh() {
    setIsRefreshing(true);
    await refetch();
    setIsRefreshing(false);
  }

  switch (state) {
    case 'nothing':
      return <AnonOrNoSavedSection isAuthenticated={isSignedIn} />;
    case 'loading':
      return <Spinner />;
    case 'unreachable':
      return (
        <CentredPage>
          <UnreachableNotice onRetry={refetchMissing} />
        </CentredPage>
      );
    case 'there':
  }

  const { offers, brands } = tiles;
  const rows = savedRows(tiles, filterState, columns);
  return (
    <List
      data={rows}
      keyExtractor={keyOfRow}
      getItemType={({ type }) => type}
      onItemsImpressionChanged={({ viewableItems }) =>
        look(
          viewableItems.map(({ item }) => item),
          rows,
        )
      }
      refreshControl={<RefreshControl refreshing={isRefreshing && !isPaused} onRefresh={() => void refresh()} />}
      style={{ paddingTop: top }}
      contentContainerStyle={{ paddingBottom: bottom }}
      renderItem={({ item: row, index }) => (
        <Box variant="constrainMaxWidth">
          {row.type === 'filters' && (
            <FilterButtons
              filterState={filterState}
              onChange={setFilterState}
              allCount={offers.length + brands.length}
              offersCount={offers.length}
              brandsCount={brands.length}
            />
          )}
          {row.type === 'heading' && (
            <Text
              variant="sub_title_medium"
              accessibilityRole="header"
              paddingTop={index > 1 ? 's5' : 's0'}
              paddingBottom="s4"
            >
              {t(row.text)}
            </Text>
          )}
          {row.type === 'offers' && (
            <GridRow
              tiles={row.tiles}
              columns={columns.offers}
              renderTile={(tile) => <RenderOfferCard item={tile.content} onPress={() => openOffer(tile)} />}
            />
          )}
          {row.type === 'brands' && (
            <GridRow
              tiles={row.tiles}
              columns={columns.brands}
              renderTile={(tile) => <RenderPartnerCard item={tile.content} onPress={() => openBrand(tile)} />}
            />
          )}
          {row.type === 'unreachable' && <UnreachableNotice onRetry={refetchMissing} />}
        </Box>
      )}
    />
  );
}
