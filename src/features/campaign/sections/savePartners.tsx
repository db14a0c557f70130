import { z } from 'zod';

import { BrandCard, Saveable } from '@/cards';
import { type PartnerRecord, listOfTexts, useGetPartners } from '@/data';
import { Box, HorizontalCarousel, theme } from '@/design-system';
import { hrefToPath, partnerHref } from '@/links';
import { type SectionHost, type SectionKind, readBlock } from '@/sections';

import { analytics, colour, maybeWords, onColour, words } from '../layout/fields';
import { SectionHeading } from './SectionHeading';

type SavePartnersSectionProps = {
  title: string;
  subtitle?: string;
  /** Identifiers, or their names in links. */
  partnerIds: string[];
  analyticsPlacement: string;
};

const CARD_WIDTH = 115;
/** Of the row of cards with the space below them, at the usual size of letters. */
const ROW_HEIGHT = 203;

/** Brands that the member may want to save. */
function SavePartnersSection({
  title,
  subtitle,
  partnerIds,
  analyticsPlacement,
  isVisible,
  onItemsImpressionChanged,
  onPress,
  onOpen,
}: SavePartnersSectionProps & SectionHost<PartnerRecord>) {
  const { data, stages } = useGetPartners({ partnerIds });
  const partners = data.flatMap((partner) => partner ?? []);
  return (
    <Box>
      <SectionHeading title={title} subtitle={subtitle} />
      <Box variant="fullBleed" minHeight={stages.includes('loading') ? ROW_HEIGHT : undefined}>
        <HorizontalCarousel
          isVisible={isVisible}
          onItemsImpressionChanged={onItemsImpressionChanged}
          resetScrollOnDataChange
          data={partners}
          keyExtractor={({ id }, index) => `${id}_${index}`}
          contentContainerStyle={{ paddingBottom: theme.spacing.s8 }}
          renderItem={({ item, index }) => (
            <Saveable
              type="brand"
              position="bottom-right"
              brand={item}
              style={{ end: theme.spacing.s2 }}
              trackingPlacement={analyticsPlacement}
            >
              <BrandCard
                width={CARD_WIDTH}
                title={item.displayName}
                imageUrl={item.logo}
                onPress={() => {
                  onPress?.({ type: 'content', item, index });
                  onOpen(partnerHref(item.id));
                }}
              />
            </Saveable>
          )}
        />
      </Box>
    </Box>
  );
}

export const savePartners: SectionKind<SavePartnersSectionProps, PartnerRecord> = {
  blocks: [
    readBlock(
      z.object({
        blockType: z.literal('save-partners'),
        title: words,
        subtitle: maybeWords,
        partners: listOfTexts,
        visualSettings: z.object({ colour }).nullish(),
        analytics,
      }),
      ({ title, subtitle, partners, visualSettings, analytics: { placement } }, { page }) => ({
        props: { title, subtitle, partnerIds: partners, analyticsPlacement: `${page}-${placement}` },
        ...onColour(visualSettings?.colour),
      }),
    ),
  ],
  Section: SavePartnersSection,
  reports({ props: { analyticsPlacement } }) {
    const describe = ({ id, displayName }: PartnerRecord) => ({
      contentName: displayName,
      contentType: 'partner',
      placement: analyticsPlacement,
      partnerId: id,
      shoppable: 'non-shoppable',
    });
    return {
      seen: (partner) => ({ ...describe(partner), isSaveable: 'TRUE' }),
      pressed: (press) =>
        press.type === 'content'
          ? { ...describe(press.item), linkDestination: hrefToPath(partnerHref(press.item.id)) }
          : undefined,
    };
  },
};
