import { getScreenName, useAnalytics } from '@/reporting';
import { type Properties, usePageReports } from '@/sections';

import { type HomeSection, kindOf } from './layout/homeSections';

const PAGE = { dedupeKey: 'home', screenName: getScreenName('/') };

function describe(section: HomeSection, index: number | null): Properties | undefined {
  const seen = kindOf(section).reports?.(section).sectionSeen;
  return seen && { ...(index !== null && { position: index }), ...seen };
}

/** What the tab's list needs, so that analytics hear of what the member sees. */
export const useHomeScreenAnalytics = () => usePageReports(useAnalytics(PAGE), describe);
