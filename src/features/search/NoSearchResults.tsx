import { useEffect, useEffectEvent, useState } from 'react';

import { Box, Button, Text, theme } from '@/design-system';
import { Icons } from '@/design-system/icons';
import { useTranslation } from '@/locales';

interface Props {
  searchTerm: string;
  onShown: () => void;
  /** The member would like to have this brand here. */
  onRequest: (searchTerm: string) => void;
  onClose: () => void;
}

/** Says that nothing was found, and lets the member ask for it. */
export function NoSearchResults({ searchTerm, onShown, onRequest, onClose }: Props) {
  const { t } = useTranslation();
  const [requested, setRequested] = useState<string>();
  const tellShown = useEffectEvent(onShown);
  useEffect(() => tellShown(), []);

  function request() {
    onRequest(searchTerm);
    setRequested(searchTerm);
  }

  const card = { padding: 's4', gap: 's4', borderRadius: 8, backgroundColor: 'background_secondary' } as const;
  if (requested !== undefined)
    return (
      <Box {...card} testID="no-results-submitted-message" accessibilityLiveRegion="polite">
        <Box alignSelf="center" alignItems="center" justifyContent="center">
          <Box position="absolute" width={20} height={20} borderRadius={10} backgroundColor="black" />
          {/* The tick is a hole in the mark, through which the black disc shows. */}
          <Box>
            <Icons.CheckFilled width={40} height={40} color={theme.colors.success} />
          </Box>
        </Box>
        <Text variant="body_medium" textAlign="center">
          {t('SearchTerms.TermSubmitted', { SEARCH_INPUT: `'${requested}'` })}
        </Text>
        <Button variant="secondary_filled" onPress={onClose}>
          {t('SearchTerms.Thanks')}
        </Button>
      </Box>
    );
  return (
    <Box {...card} testID="no-search-results" accessibilityLiveRegion="polite">
      <Text variant="body_semibold">{t('SearchTerms.NoResultsForTerm', { SEARCH_INPUT: `'${searchTerm}'` })}</Text>
      <Text variant="body">{t('SearchTerms.SuggestTerm')}</Text>
      <Box flexDirection="row" gap="s2">
        <Button flex={1} variant="secondary_filled" testID="submit-search-button" onPress={request}>
          {t('SearchTerms.SendTermRequest')}
        </Button>
        <Button flex={1} variant="text" onPress={onClose}>
          {t('SearchTerms.NoThanks')}
        </Button>
      </Box>
    </Box>
  );
}
