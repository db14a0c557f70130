import { getScreenName, useAnalytics } from '@/reporting';

export const useSearchScreenAnalytics = () =>
  useAnalytics({ dedupeKey: 'search', screenName: getScreenName('/search') });
