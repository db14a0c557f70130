import { Button, CentredPage, Notice } from '@/design-system';
import { useTranslation } from '@/locales';

import { goBackOrHome } from '../goBackOrHome';

/** For a page that editors have taken away, or that a link names wrongly. */
export function PageNotFound() {
  const { t } = useTranslation();
  return (
    <CentredPage>
      <Notice isPageTitle title={t('ErrorTerms.PageNotFound')}>
        <Button variant="secondary_filled" paddingHorizontal="s8" onPress={goBackOrHome}>
          {t('ActionTerms.Back')}
        </Button>
      </Notice>
    </CentredPage>
  );
}
