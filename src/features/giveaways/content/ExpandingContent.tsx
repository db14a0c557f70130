import { type ReactNode, useState } from 'react';

import { Box, Text } from '@/design-system';
import { useTranslation } from '@/locales';

import type { ShownGiveaway } from '../shownGiveaway';
import { CollapsibleSection } from './CollapsibleSection';
import { formatLocaleDate } from './formatLocaleDate';

const Line = ({ label, children }: { label?: string; children: ReactNode }) => (
  <Text variant="body_medium" color="secondary">
    {label && <Text variant="body_semibold">{label} </Text>}
    {children}
  </Text>
);

/** The terms, and what there is to win. */
export function ExpandingContent({ giveaway }: { giveaway: ShownGiveaway }) {
  const { t } = useTranslation();
  const [openedAt] = useState(Date.now);
  const { termsAndConditions, prizeDescription, numberOfWinners, startDate, endDate } = giveaway;
  const hasClosed = Date.parse(endDate ?? '') < openedAt;
  return (
    <Box width="100%">
      <CollapsibleSection title={t('Terms.TermsAndConditionsTitle')}>
        <Text variant="body_medium" color="secondary" formatLinks>
          {termsAndConditions}
        </Text>
      </CollapsibleSection>
      <CollapsibleSection title={t('SANTerms.AppGiveawayPrizeInformation')}>
        <Line>{prizeDescription}</Line>
        <Line label={t('AppTerms.NumberOfPrizes')}>{numberOfWinners}</Line>
        <Line label={t('AppTerms.GiveawayOpened')}>{formatLocaleDate(startDate)}</Line>
        <Line label={t(hasClosed ? 'AppTerms.GiveawayClosed' : 'AppTerms.GiveawayCloses')}>
          {formatLocaleDate(endDate)}
        </Line>
      </CollapsibleSection>
    </Box>
  );
}
