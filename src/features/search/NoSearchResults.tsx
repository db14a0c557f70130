import { useEffect, useEffectEvent, useState } from 'react';

import { Box, Button, Notice, theme } from '@/design-system';
import { Icons } from '@/design-system/icons';
import { useTranslation } from '@/locales';

interface Props {
  searchTerm: string;
  onShown: () => void;
  /** The member would like to have this brand here. */
  onRequest: (searchTerm: string) => void;
  onClose: () => void;
}

/** A hole in the mark, through which the black disc shows. */
const Tick = () => (
  <Box alignItems="center" justifyContent="center">
    <Box position="absolute" width={20} height={20} borderRadius={10} backgroundColor="black" />
    <Box>
      <Icons.CheckFilled width={40} height={40} color={theme.colors.success} />
    </Box>
  </Box>
);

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

  if (requested === searchTerm)
    return (
      <Notice
        testID="no-results-submitted-message"
        icon={<Tick />}
        title={t('SearchTerms.TermSubmitted', { SEARCH_INPUT: `'${searchTerm}'` })}
      >
        {/* Stands where "Send request" was: a double tap there must not press both, but one press may soon follow. */}
        <Button variant="secondary_filled" paddingHorizontal="s8" throttleWait={500} onPress={onClose}>
          {t('SearchTerms.Thanks')}
        </Button>
      </Notice>
    );
  return (
    <Notice
      testID="no-search-results"
      title={t('SearchTerms.NoResultsForTerm', { SEARCH_INPUT: `'${searchTerm}'` })}
      text={t('SearchTerms.SuggestTerm')}
    >
      <Button variant="secondary_filled" paddingHorizontal="s8" testID="submit-search-button" onPress={request}>
        {t('SearchTerms.SendTermRequest')}
      </Button>
      <Button variant="text" onPress={onClose}>
        {t('SearchTerms.NoThanks')}
      </Button>
    </Notice>
  );
}
