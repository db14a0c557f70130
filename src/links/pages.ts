/** What `/verify` is asked to do. */
export type VerificationAction = 'register' | 'app-exit' | 'v5-register' | 'verify' | 'v5-verify' | 'reverify';

/** What a card knows of how it came to the screen. */
export type ContentInfoContext = {
  contentId?: string;
  contentType?: string;
  screenPathname?: string;
  personalised?: string;
  source?: string;
  recommendationId?: string;
  consentedToBloomreach?: string;
  showToAnonymousUsers?: string;
  feedName?: string;
  feedFilters?: string;
  placementType?: string;
  keywords?: string;
  count?: string;
  isBackfill?: string;
  flightId?: string;
  priorityId?: string;
  adId?: string;
};

type GamesRouteParams = {
  campaignName?: string;
  title?: string;
};

type LeaderboardRouteParams = {
  id: string;
  title?: string;
  size?: string;
  /** An anonymous profile to recommend for, instead of the member. */
  bloomreachAnonUserId?: string;
  backgroundColor?: string;
};

export type PartnerRouteParams = {
  /** The partner's identifier, its name in links, or `UNKNOWN_PARTNER`. */
  id: string;
  /** The benefit whose card is open; empty when none is. */
  benefitId?: string;
  /** What a link says when the partner is unknown: one of these, or a perk's subdomain with its channel. */
  perkId?: string;
  offerId?: string;
  subdomain?: string;
  accessChannel?: string;
};

/** The pages that read something from their address, some of it for their header only. */
interface Pages {
  '/+not-found': { initial?: string; systemPath?: string; unhandledDeepLink?: string };
  '/campaigns/[name]': { name: string; title?: string; color?: string };
  '/categories/[id]': { id: string };
  '/content-info-modal': ContentInfoContext;
  '/games': GamesRouteParams;
  '/giveaways/[id]': { id: string };
  '/graduate-flow': { returnHref?: string };
  '/leaderboards/[id]': LeaderboardRouteParams;
  '/lists/[id]': { id: string };
  '/login': { returnHref?: string };
  '/logout': { returnHref?: string };
  '/my-quorvex': { action?: string };
  '/my-quorvex/pdfview/[route]': { route: string };
  /** `action` is for reports. */
  '/onboarding-journey': { activeScreenNumber?: string; title?: string; returnHref?: string; action?: string };
  '/partners/[id]/view': PartnerRouteParams;
  '/personalised-lists/[id]': {
    id: string;
    personalisedListSize?: string;
    fillWithRandom?: string;
    title?: string;
    trackingPlacementId?: string;
    /** An anonymous profile to recommend for, instead of the member. */
    bloomreachAnonUserId?: string;
    showToAnonymousUsers?: string;
  };
  '/self-hosted/[collection]/[slug]': { collection: string; slug: string };
  '/verify': { action: VerificationAction; returnHref?: string };
  '/webview/[route]': {
    route: string;
    title?: string;
    color?: string;
    showNavigation?: string;
    headerRight?: string;
    returnHref?: string;
  };
}

export type PageParams<Path extends keyof Pages> = Pages[Path];

/** What any page reads. */
export type ParamName = { [Path in keyof Pages]: keyof Pages[Path] }[keyof Pages];

type PageHref = { [Path in keyof Pages]: { pathname: Path; params: Pages[Path] } }[keyof Pages];

// Holds whoever leads to a page, and the page itself, to the same names. A spread inside `params` escapes the compiler.
declare module 'expo-router' {
  export namespace ExpoRouter {
    export interface __routes {
      href: string | PageHref;
      hrefInputParams: PageHref;
      hrefOutputParams: PageHref;
    }
  }
}
