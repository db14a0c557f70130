import { useTranslation } from '@/locales';
import { AreaStack } from '@/navigation';

export function LegalStack() {
  const { t } = useTranslation();
  return <AreaStack hasHeader background="default" options={{ title: t('AccountMarkupTerms.Legend_Legal') }} />;
}
