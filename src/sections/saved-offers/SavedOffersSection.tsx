import type { Benefit, PartnerRecord } from '@/data';
import {
  Box,
  ColumnComponent,
  GridContainer,
  ItemSeparatorComponent,
  List,
  Notice,
  SectionTitle,
  theme,
  useHasLargeLetters,
  useResponsive,
} from '@/design-system';
import { Icons } from '@/design-system/icons';
import { hrefToPath, partnerHref } from '@/links';
import { useTranslation } from '@/locales';

import { openBenefit } from '../parts/benefits/openBenefit';
import type { SectionHost } from '../section';
import { PerkCardCondensed } from './PerkCardCondensed';
import type { SavedOffersTile } from './savedTiles';
import { useNewestSaved } from './useNewestSaved';

export type SavedOffersSectionProps = { title: string };

export type PressedTile = { benefit?: Benefit; partner?: PartnerRecord; linkDestination: string };

type Props = SavedOffersSectionProps & SectionHost<SavedOffersTile, PressedTile>;

/** The newest of what the member has saved. */
export function SavedOffersSection({ title, onPress, onOpen, ...host }: Props) {
  const { t } = useTranslation();
  const { isGtTablet, isDesktop } = useResponsive();
  const columns = isDesktop ? 4 : isGtTablet ? 3 : 2;
  const hasLargeLetters = useHasLargeLetters();
  const { hasSaved, tiles } = useNewestSaved(isGtTablet ? 6 : 4);

  function seeAll() {
    onPress?.({ type: 'see-all', linkDestination: '/saved' });
    onOpen('/saved');
  }

  function open({ benefit, partner }: SavedOffersTile, index: number) {
    const report = (item: PressedTile) => onPress?.({ type: 'content', index, item });
    if (benefit) return openBenefit(benefit, onOpen, (linkDestination) => report({ ...benefit, linkDestination }));
    if (!partner) return;
    const page = partnerHref(partner.id);
    report({ partner, linkDestination: hrefToPath(page) });
    onOpen(page);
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
            numColumns={hasLargeLetters ? Math.floor(columns / 2) : columns}
            scrollEnabled={false}
            data={tiles}
            // What is on its way is another row: only what is there has been seen.
            keyExtractor={({ id, benefit, partner }) => ((benefit ?? partner) ? id : `${id} on its way`)}
            ItemSeparatorComponent={ItemSeparatorComponent}
            contentContainerStyle={{ paddingBottom: theme.spacing.s4 }}
            renderItem={({ item, index }) => (
              <ColumnComponent>
                <PerkCardCondensed
                  testID={`home-saved-offers-card-${index}`}
                  text={(item.benefit?.benefit ?? item.partner)?.displayName}
                  imageUrl={(item.benefit ?? item).partner?.logo}
                  onPress={() => open(item, index)}
                />
              </ColumnComponent>
            )}
          />
        </GridContainer>
      ) : (
        <Notice
          isAnnounced={false}
          icon={<Icons.HeartExploded color={theme.colors.success} width={57} height={63} />}
          text={t('MemberSavedTerms.AppEmptyStateCopy')}
        />
      )}
    </Box>
  );
}
