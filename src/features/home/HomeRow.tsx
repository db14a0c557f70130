import { GiveawaySectionHome } from '@/cards';
import { ARC_HEIGHT, Box, type RowFlag, SectionBackground } from '@/design-system';
import { BloomreachContentBlock } from '@/reporting';

import type { HomeSection, HomeSectionType } from './layout/homeSections';
import { placementReports, promoReports } from './reports/advertReports';
import { campaignHubReports, featuredPromoReports, quickLinksReports } from './reports/announcementReports';
import {
  giveawayReports,
  hubReports,
  leaderboardReports,
  perkReports,
  personalisedListReports,
} from './reports/benefitReports';
import { savedReports } from './reports/savedReports';
import { type TrackImpression, reportingAt } from './reports/sectionReports';
import { PlacementSection } from './sections/adverts/PlacementSection';
import { PromoSection } from './sections/adverts/PromoSection';
import { CampaignHubSection } from './sections/announcements/CampaignHubSection';
import { HomeFeaturedPromo } from './sections/announcements/HomeFeaturedPromo';
import { LifecycleManagementSectionHome } from './sections/announcements/LifecycleManagementSectionHome';
import { QuickLinksSection } from './sections/announcements/QuickLinksSection';
import { HubSection } from './sections/benefits/HubSection';
import { LeaderboardSection } from './sections/benefits/LeaderboardSection';
import { PerkSection } from './sections/benefits/PerkSection';
import { PersonalisedListSection } from './sections/benefits/PersonalisedListSection';
import { SavedOffersSection } from './sections/saved/SavedOffersSection';

type HomeRowProps = {
  section: HomeSection;
  /** Place of the section on the tab. */
  index: number;
  isVisible: RowFlag;
  trackImpression: TrackImpression;
};

/** Kinds that scroll across the whole screen, and keep to its padding by themselves. */
const FROM_EDGE_TO_EDGE: HomeSectionType[] = ['promo', 'quick-links'];

const getSectionTestID = (type: HomeSectionType, index: number) => `home-section-${type}-${index}`;

function SectionContent({ section, index, isVisible, trackImpression }: HomeRowProps) {
  const reporting = reportingAt(index, trackImpression);
  switch (section.type) {
    case 'promo':
      return <PromoSection {...section.props} {...reporting(promoReports(section.props))} isVisible={isVisible} />;
    case 'quick-links': {
      const { onPress } = reporting(quickLinksReports);
      return (
        <QuickLinksSection {...section.props} onPress={(item, pillIndex) => onPress({ item, index: pillIndex })} />
      );
    }
    case 'perk':
      return <PerkSection {...section.props} {...reporting(perkReports(section.props))} isVisible={isVisible} />;
    case 'hub':
      return <HubSection {...section.props} {...reporting(hubReports(section.props))} isVisible={isVisible} />;
    case 'campaign-hub':
      return <CampaignHubSection {...section.props} onPress={reporting(campaignHubReports(section.props)).onPress} />;
    case 'giveaway':
      return <GiveawaySectionHome {...reporting(giveawayReports)} isVisible={isVisible} />;
    case 'placements':
      return <PlacementSection {...section.props} {...reporting(placementReports)} isVisible={isVisible} />;
    case 'saved-offers':
      return (
        <SavedOffersSection
          {...section.props}
          {...reporting(savedReports)}
          isVisible={isVisible}
          backgroundColor={section.backgroundProps?.backgroundColor}
        />
      );
    case 'personalised-list':
      return (
        <PersonalisedListSection
          {...section.props}
          {...reporting(personalisedListReports(section.props))}
          isVisible={isVisible}
        />
      );
    case 'lifecycle-management':
      return <LifecycleManagementSectionHome />;
    case 'leaderboard':
      return (
        <LeaderboardSection
          {...section.props}
          {...reporting(leaderboardReports(section.props))}
          isVisible={isVisible}
        />
      );
    case 'featured-promo':
      return <HomeFeaturedPromo {...section.props} onPress={reporting(featuredPromoReports(section)).onPress} />;
    case 'bloomreach-content-block':
      return <BloomreachContentBlock {...section.props} isVisible={isVisible} />;
  }
}

/**
 * Each section draws the arc above itself, over the end of the one before, and leaves as much room for the next. One
 * that has nothing to show leaves no trace: there is no gap to a missing content, and the next arc covers its own.
 */
export function HomeRow(props: HomeRowProps) {
  const { index, section } = props;
  const { type, backgroundProps: { backgroundColor } = {} } = section;
  return (
    <SectionBackground
      testID={getSectionTestID(type, index)}
      backgroundColor={backgroundColor}
      leadingArcBackgroundColor={index > 0 ? backgroundColor : undefined}
      constrainContentMaxWidth={!FROM_EDGE_TO_EDGE.includes(type)}
    >
      <Box style={{ gap: ARC_HEIGHT }}>
        <SectionContent {...props} />
        <Box />
      </Box>
    </SectionBackground>
  );
}
