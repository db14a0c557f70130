import type { ReactElement } from 'react';

import { Countdown } from '@/cards';
import { Box, Button, Text } from '@/design-system';
import { useTranslation } from '@/locales';

import type { ShownGiveaway } from '../shownGiveaway';
import { ExpandingContent } from './ExpandingContent';

interface GiveawayContentProps {
  giveaway: ShownGiveaway;
  onAcknowledgeSuccessfulPress: () => void;
  /** What lets the member enter. */
  children: ReactElement;
}

export function GiveawayContent({ giveaway, onAcknowledgeSuccessfulPress, children }: GiveawayContentProps) {
  const { t } = useTranslation();
  switch (giveaway.type) {
    case 'entered':
      return (
        <>
          <Box alignItems="center" marginTop="s4" paddingHorizontal="s4" paddingVertical="s3" gap="s4">
            <Text variant="header_title">{t('AppTerms.ResultsIn')}</Text>
            <Countdown endDate={giveaway.endDate ?? ''} />
          </Box>
          <ExpandingContent giveaway={giveaway} />
        </>
      );
    case 'unauthenticated':
    case 'not-entered':
      return (
        <>
          {children}
          <ExpandingContent giveaway={giveaway} />
        </>
      );
    case 'successful':
      return (
        <Box marginTop="s4" paddingHorizontal="s4" paddingVertical="s3">
          <Button variant="primary" onPress={onAcknowledgeSuccessfulPress}>
            <Text variant="body_semibold" color="white">
              {t('AccountMarkupTerms.Thanks')}
            </Text>
          </Button>
        </Box>
      );
    case 'unsuccessful':
      return null;
  }
}
