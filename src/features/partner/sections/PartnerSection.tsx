import type { PartnerRecord } from '@/data';
import {
  Box,
  type BoxProps,
  Button,
  Notice,
  type RowFlag,
  SectionBackground,
  Spinner,
  UnreachableNotice,
} from '@/design-system';
import { useTranslation } from '@/locales';
import { goBackOrHome } from '@/navigation';
import type { TrackImpression } from '@/sections';

import type { OpenBenefit } from '../access/useOpenBenefit';
import { BenefitCard } from '../benefit-card/BenefitCard';
import { AvailableAtSection } from '../related/AvailableAtSection';
import { SimilarBrandsSection } from '../related/SimilarBrandsSection';
import { RequestStudentOffers } from '../requests/RequestStudentOffers';
import { Description } from './Description';
import { GiveawaySectionPartner } from './GiveawaySectionPartner';
import { ListGroupHeader } from './ListGroupHeader';
import { NoOffersFallbackMessage } from './NoOffersFallbackMessage';
import type { PartnerScreenItem } from './partnerScreenConfig';

const LOADING_HEIGHT = 500;

interface Props {
  section: PartnerScreenItem;
  sectionIndex: number;
  isVisible: RowFlag;
  partner: PartnerRecord | null | undefined;
  /** For the benefit whose card is open. */
  opened: OpenBenefit | undefined;
  /** Opens a benefit's card; none, when the identifier is empty. */
  onFocusBenefit: (benefitId: string) => void;
  onOpenTermsAndConditions: () => void;
  onDescriptionExpanded: () => void;
  /** Asks again for what could not be had. */
  onRetry: () => Promise<unknown>;
  trackImpression: TrackImpression;
}

function SectionContent({ section, sectionIndex, isVisible, partner, trackImpression, ...page }: Props) {
  const { t } = useTranslation();
  const { id: partnerId = '', displayName: partnerName = '' } = partner ?? {};
  const related = { partnerId, isVisible, sectionIndex, trackImpression };
  const spacing: BoxProps = {
    marginTop: 's4',
    marginBottom: section.backgroundProps.leadingArcBackgroundColor ? 's8' : 's4',
  };

  switch (section.type) {
    case 'loading':
      return <Spinner style={{ minHeight: LOADING_HEIGHT }} />;
    case 'page-not-found':
      return (
        <Notice title={t('ErrorTerms.PageNotFound')}>
          <Button variant="secondary_filled" paddingHorizontal="s8" onPress={goBackOrHome}>
            {t('ActionTerms.Back')}
          </Button>
        </Notice>
      );
    case 'something-went-wrong':
      return <UnreachableNotice onRetry={page.onRetry} />;
    case 'available-offers-header':
    case 'student-offers-header':
    case 'other-offers-header':
      return (
        <Box {...spacing}>
          <ListGroupHeader type={section.type} totalOffers={section.totalOffers} brandName={partnerName} />
        </Box>
      );
    case 'benefit': {
      const { benefit } = section;
      const { opened } = page;
      return (
        <Box {...spacing} marginTop="s0">
          <BenefitCard
            {...benefit}
            host={partnerName}
            opened={opened}
            onPress={() => page.onFocusBenefit(opened ? '' : benefit.id)}
            onTermsAndConditionsPress={page.onOpenTermsAndConditions}
          />
        </Box>
      );
    }
    case 'no-offers-fallback-message':
      return (
        <Box {...spacing}>
          <NoOffersFallbackMessage partner={partner} />
        </Box>
      );
    case 'request-student-offers':
      return (
        <Box {...spacing}>
          <RequestStudentOffers
            partnerId={partnerId}
            partnerName={partnerName}
            partnerCustomerLevel={partner?.customerLevel}
          />
        </Box>
      );
    case 'giveaways':
      return (
        <GiveawaySectionPartner
          isVisible={isVisible}
          giveawaysIds={section.giveawaysIds}
          partnerId={partnerId}
          brandName={partnerName}
        />
      );
    case 'available-at':
      return (
        <Box marginTop="s4">
          <AvailableAtSection {...related} brandName={partnerName} />
        </Box>
      );
    case 'similar-brands':
      return (
        <Box marginTop="s4">
          <SimilarBrandsSection {...related} />
        </Box>
      );
    case 'description':
      return (
        <Box {...spacing} marginTop="s6">
          <Box paddingBottom="s4">
            <Description
              displayName={partner?.displayName}
              description={partner?.description}
              partnerLogoUrl={partner?.logo}
              onExpanded={page.onDescriptionExpanded}
            />
          </Box>
        </Box>
      );
  }
}

export const PartnerSection = (props: Props) => (
  <SectionBackground {...props.section.backgroundProps}>
    <SectionContent {...props} />
  </SectionBackground>
);
