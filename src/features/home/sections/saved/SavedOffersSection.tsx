import { useRouter } from 'expo-router';

import { type Benefit, type PartnerRecord, useGetEnrichedBenefits, useGetPartners, useGetSaved } from '@/data';
import {
  Box,
  ColumnComponent,
  GridContainer,
  ItemSeparatorComponent,
  List,
  SectionTitle,
  Text,
  theme,
  useResponsive,
} from '@/design-system';
import { Icons } from '@/design-system/icons';
import { useIsSignedIn } from '@/identity';
import { useTranslation } from '@/locales';

import { useOpenBenefit } from '../benefits/useOpenBenefit';
import type { SectionHost, SectionPressEvent } from '../sectionHost';
import { PerkCardCondensed } from './PerkCardCondensed';
import { type SavedOffersTile, toSavedTiles } from './savedTiles';

export type SavedOffersSectionProps = { title: string };

export type PressedTile = { benefit?: Benefit; partner?: PartnerRecord; linkDestination: string };

type Props = SavedOffersSectionProps &
  Pick<SectionHost<SavedOffersTile>, 'isVisible' | 'onItemsImpressionChanged'> & {
    /** Of the section's background. */
    backgroundColor?: string;
    onPress?: (press: SectionPressEvent<PressedTile>) => void;
  };

function Hint({ backgroundColor }: { backgroundColor?: string }) {
  const { t } = useTranslation();
  return (
    <Box
      marginBottom="s4"
      paddingVertical="s4"
      alignItems="center"
      justifyContent="center"
      borderRadius={8}
      backgroundColor={backgroundColor === 'background_secondary' ? 'background_default' : 'background_secondary'}
    >
      <Box flexDirection="row" alignItems="center" gap="s2" marginHorizontal="s4">
        <Text color="secondary" flexShrink={1}>
          {t('MemberSavedTerms.AppEmptyStateCopy')}
        </Text>
        <Icons.HeartExploded color={theme.colors.secondary} width={35} height={39} />
      </Box>
    </Box>
  );
}

function useTiles() {
  const isSignedIn = useIsSignedIn();
  const { data: saved } = useGetSaved({ withPrefetching: isSignedIn });
  const partners = useGetPartners({ partnerIds: saved?.brandIds ?? [] });
  const benefits = useGetEnrichedBenefits({ benefitIds: saved?.benefitIds ?? [] });
  const hasSaved = isSignedIn && Boolean(saved?.data.length);
  const tiles = toSavedTiles(
    saved?.data ?? [],
    partners.data,
    benefits.map(({ data }) => data),
  );
  return { hasSaved, tiles };
}

/** The newest of what the member has saved. */
export function SavedOffersSection({ title, backgroundColor, onPress, ...host }: Props) {
  const router = useRouter();
  const { t } = useTranslation();
  const openBenefit = useOpenBenefit();
  const { isGtTablet, isDesktop } = useResponsive();
  const { hasSaved, tiles } = useTiles();

  function seeAll() {
    onPress?.({ type: 'see-all', linkDestination: '/saved' });
    router.push('/saved');
  }

  function open({ benefit, partner }: SavedOffersTile, index: number) {
    const report = (item: PressedTile) => onPress?.({ type: 'content', index, item });
    if (benefit) return openBenefit(benefit, (linkDestination) => report({ ...benefit, linkDestination }));
    report({ partner, linkDestination: `/partners/${partner.id}/view` });
    router.push({ pathname: '/partners/[id]/view', params: { id: partner.id } });
  }

  return (
    <Box>
      <Box paddingTop="s6" paddingBottom="s4">
        <SectionTitle
          testID="home-saved-offers-see-all"
          title={title}
          actionTitle={t(hasSaved ? 'MemberSavedTerms.SeeAll' : 'MemberSavedTerms.LearnMore')}
          onPressAction={seeAll}
        />
      </Box>
      {hasSaved ? (
        <GridContainer>
          <List
            {...host}
            numColumns={isDesktop ? 4 : isGtTablet ? 3 : 2}
            scrollEnabled={false}
            data={tiles.slice(0, isGtTablet ? 6 : 4)}
            keyExtractor={({ id }) => id}
            ItemSeparatorComponent={ItemSeparatorComponent}
            contentContainerStyle={{ paddingBottom: theme.spacing.s4 }}
            renderItem={({ item, index }) => (
              <ColumnComponent>
                <PerkCardCondensed
                  testID={`home-saved-offers-card-${index}`}
                  text={item.benefit ? item.benefit.benefit.displayName : item.partner.displayName}
                  imageUrl={(item.benefit ?? item).partner?.logo}
                  onPress={() => open(item, index)}
                />
              </ColumnComponent>
            )}
          />
        </GridContainer>
      ) : (
        <Hint backgroundColor={backgroundColor} />
      )}
    </Box>
  );
}
