import type { Href } from 'expo-router';

import { Button, Notice } from '@/design-system';
import { useTranslation } from '@/locales';

export function GiveAwayEmptySection({ onOpen }: { onOpen: (href: Href) => void }) {
  const { t } = useTranslation();
  return (
    <Notice isAnnounced={false} text={t('AppTerms.GiveawayNonActive')}>
      <Button variant="secondary_filled" paddingHorizontal="s8" onPress={() => onOpen('/search')}>
        {t('SearchTerms.DiscoverOffers')}
      </Button>
    </Notice>
  );
}
