import { Button, CentredPage, Text } from '@/design-system';
import { useTranslation } from '@/locales';

import { goBackOrHome } from '../goBackOrHome';

/** For a page that editors have taken away, or that a link names wrongly. */
export function PageNotFound() {
  const { t } = useTranslation();
  return (
    <CentredPage alignItems="center" gap="s5" padding="s6">
      <Text variant="headline" textAlign="center" accessibilityRole="header">
        {t('ErrorTerms.PageNotFound')}
      </Text>
      <Button variant="secondary_filled" paddingHorizontal="s8" onPress={goBackOrHome}>
        {t('ActionTerms.Back')}
      </Button>
    </CentredPage>
  );
}
