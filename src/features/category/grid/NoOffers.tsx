import { Button, Notice } from '@/design-system';
import { useTranslation } from '@/locales';
import { goBackOrHome } from '@/navigation';

export function NoOffers() {
  const { t } = useTranslation();
  return (
    <Notice title={t('PerkTerms.NoOffersAvailable')} text={t('PerkTerms.CheckBackSoon')}>
      <Button variant="secondary_filled" paddingHorizontal="s8" onPress={goBackOrHome}>
        {t('ActionTerms.Back')}
      </Button>
    </Notice>
  );
}
