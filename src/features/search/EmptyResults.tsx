import type { ReactNode } from 'react';

import { ContentInfoLauncher, PerkCard } from '@/cards';
import {
  AnimatedArc,
  Box,
  ColumnComponent,
  GridContainer,
  ItemSeparatorComponent,
  List,
  SectionTitle,
  theme,
  useInsets,
} from '@/design-system';
import { useTranslation } from '@/locales';

import {
  BOTTOM_SECTION_ACTIVE_COLOR,
  BOTTOM_SECTION_INACTIVE_COLOR,
  TOP_SECTION_ACTIVE_COLOR,
  TOP_SECTION_INAVTIVE_COLOR,
} from './sectionColors';
import { type Discovery, contextOf, type useDiscoverOffers } from './useDiscoverOffers';

const COLUMNS = 2;

interface Row {
  key: string;
  offers?: Discovery[];
}

function toRows(offers: Discovery[]): Row[] {
  if (offers.length === 0) return [{ key: 'top' }];
  const rows = offers
    .filter(({ position }) => position % COLUMNS === 0)
    .map(({ position }) => offers.slice(position, position + COLUMNS))
    // A row that has got its content is news to whoever watches what is seen.
    .map((row) => ({ key: `${row[0]?.position}-${row.map(({ item }) => item.id).join()}`, offers: row }));
  return [{ key: 'top' }, { key: 'heading' }, ...rows];
}

const Tile = ({ offer, onPress }: { offer: Discovery; onPress: (offer: Discovery) => void }) => {
  const { id, content, placementData } = offer.item;
  return (
    <ContentInfoLauncher contentId={id ?? ''} contentType="placement" context={contextOf(offer)}>
      <PerkCard
        variant="compact"
        width="100%"
        imageUrl={content?.imageUrl}
        partnerLogoUrl={content?.partnerLogoUrl}
        text={content?.text}
        debugAds={placementData?.discloseAd}
        onPress={() => onPress(offer)}
      />
    </ContentInfoLauncher>
  );
};

interface Props {
  /** What the search has to say, or else the recent searches. */
  children: ReactNode;
  /** Something was searched for: then both halves change their colours. */
  isActive: boolean;
  discover: ReturnType<typeof useDiscoverOffers>;
}

/** What the screen shows while there are no results. */
export function EmptyResults({ children, isActive, discover }: Props) {
  const { t } = useTranslation();
  const { bottom } = useInsets();
  const below = isActive ? BOTTOM_SECTION_ACTIVE_COLOR : BOTTOM_SECTION_INACTIVE_COLOR;

  function drawRow({ key, offers }: Row) {
    if (key === 'top')
      return (
        <Box backgroundColor={isActive ? TOP_SECTION_ACTIVE_COLOR : TOP_SECTION_INAVTIVE_COLOR}>
          <Box variant="constrainMaxWidth" paddingTop="s4" paddingBottom="s6">
            {children}
          </Box>
          <AnimatedArc fill={below} />
        </Box>
      );
    return (
      <Box variant="constrainMaxWidth">
        {offers ? (
          <GridContainer>
            <Box flexDirection="row">
              {offers.map((offer) => (
                <ColumnComponent key={offer.position}>
                  <Tile offer={offer} onPress={discover.open} />
                </ColumnComponent>
              ))}
            </Box>
            <ItemSeparatorComponent />
          </GridContainer>
        ) : (
          <Box paddingBottom="s4">
            <SectionTitle title={t('SearchTerms.DiscoverOffers')} />
          </Box>
        )}
      </Box>
    );
  }

  return (
    <List
      isVisible={discover.isVisible}
      onItemsImpressionChanged={discover.reportSeen}
      data={toRows(discover.offers)}
      keyExtractor={({ key }) => key}
      getItemType={({ key, offers }) => (offers ? 'offers' : key)}
      keyboardDismissMode="on-drag"
      keyboardShouldPersistTaps="handled"
      style={{ backgroundColor: theme.colors[below] }}
      contentContainerStyle={{ paddingBottom: bottom + theme.spacing.s4 }}
      renderItem={({ item }) => drawRow(item)}
    />
  );
}
