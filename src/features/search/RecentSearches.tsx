import type { Href } from 'expo-router';

import { Box, Button, Pill, SectionTitle, theme } from '@/design-system';
import { Icons } from '@/design-system/icons';
import { partnerHref } from '@/links';
import { useTranslation } from '@/locales';
import { type RecentSearchTerm, useSearchStore } from '@/member';
import { track } from '@/reporting';

/** What the member found and opened last. */
export function RecentSearches({ onOpen }: { onOpen: (href: Href) => void }) {
  const { t } = useTranslation();
  const { searchTerms, removeSearchTerm } = useSearchStore();

  function open({ id, title, link }: RecentSearchTerm) {
    void track('search selected', { partnerId: id, searchText: title, searchType: 'recentSearches' });
    onOpen(link ?? partnerHref(id));
  }

  if (searchTerms.length === 0) return null;
  return (
    <Box gap="s4">
      <SectionTitle title={t('SearchTerms.RecentSearches')} />
      <Box flexDirection="row" flexWrap="wrap" gap="s2">
        {searchTerms.map((term) => (
          <Box key={term.title} maxWidth="100%">
            <Pill
              text={term.title}
              onPress={() => open(term)}
              postIcon={
                <Button
                  testID={`remove-search-term-${term.title}`}
                  accessibilityLabel={`${t('ActionTerms.Cancel')} ${term.title}`}
                  hitSlop={5}
                  onPress={() => removeSearchTerm(term.id)}
                >
                  <Icons.CancelIcon width={20} height={20} color={theme.colors.black} />
                </Button>
              }
            />
          </Box>
        ))}
      </Box>
    </Box>
  );
}
