import { useTranslation as useLibraryTranslation } from 'react-i18next';

import { library } from './i18n';
import type { Translate } from './translate';

export function useTranslation(): { t: Translate } {
  const { t } = useLibraryTranslation(undefined, { i18n: library });
  return { t: t as unknown as Translate };
}
