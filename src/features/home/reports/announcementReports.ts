import { hrefToTrackingString } from '@/links';

import type { HomeSection, SectionOf } from '../layout/homeSections';
import type { CampaignHubSectionProps } from '../sections/announcements/CampaignHubSection';
import type { FeaturedPromoSectionProps } from '../sections/announcements/FeaturedPromoSection';
import type { QuickLinkPill } from '../sections/announcements/QuickLinksSection';
import { type Properties, type SectionReports, seeAllButton } from './sectionReports';

const quickLinks = {
  contentType: 'quick-links-category',
  placement: 'popular-discount-hub',
  shoppable: 'non-shoppable',
};

export const quickLinksReports: SectionReports<never, { item: QuickLinkPill; index: number }> = {
  pressed: ({ item }) => ({
    ...quickLinks,
    contentName: item.displayName,
    linkDestination: hrefToTrackingString(item.destination),
  }),
};

const campaign = ({ title }: CampaignHubSectionProps) => ({
  contentName: title,
  contentType: 'announcement',
  placement: 'disrupter',
  shoppable: 'non-shoppable',
});

export function campaignHubReports(
  section: CampaignHubSectionProps,
): SectionReports<never, { type: 'see-all' | 'promo' }> {
  const linkDestination = hrefToTrackingString(section.destination);
  return {
    pressed: ({ type }) =>
      type === 'see-all'
        ? { placement: 'disrupter', ...seeAllButton(linkDestination) }
        : { ...campaign(section), linkDestination },
  };
}

const featured = ({ props, isTargetUrlPerkUrl }: SectionOf<'featured-promo'>) => ({
  contentName: props.featuredItem.title,
  placement: 'featured-promo',
  contentType: isTargetUrlPerkUrl ? 'perk' : 'announcement',
  shoppable: isTargetUrlPerkUrl ? 'shoppable' : 'non-shoppable',
});

export const featuredPromoReports = (
  section: SectionOf<'featured-promo'>,
): SectionReports<never, { item: FeaturedPromoSectionProps }> => ({
  pressed: ({ item }) => ({ ...featured(section), linkDestination: item.featuredItem.targetUrl }),
});

const expiryBanner = {
  contentName: 'Your student status is expiring',
  contentType: 'message',
  eventCategory: 'reverification',
  placement: 'reverify-banner',
  shoppable: 'non-shoppable',
};

/** What is reported when a section comes into view. Most kinds report their items instead. */
export function sectionImpression(section: HomeSection, index: number | null): Properties | undefined {
  const position = index === null ? {} : { position: index };
  switch (section.type) {
    case 'campaign-hub':
      return { ...campaign(section.props), ...position };
    case 'quick-links':
      return { ...quickLinks, contentName: '', ...position };
    case 'featured-promo':
      return { ...featured(section), ...position };
    case 'lifecycle-management':
      return expiryBanner;
    default:
      return undefined;
  }
}
