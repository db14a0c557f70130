import { useTranslation as useLibraryTranslation } from 'react-i18next';

import { i18n } from './i18n';
import type { TextKey } from './localeResources';

/** Not a text of the tables: writes the date `val` as `formatParams.val` says, in the language on screen. */
type DateKey = '{val, datetime}';

/**
 * What fills a text's placeholders: `{ days }` or `{ replace: { days } }`.
 * `count` and `context` would switch on the library's own variants, which the tables don't have.
 */
export type TextValues = Record<string, unknown> & { count?: never; context?: never };

export type Translate = (key: TextKey | DateKey, values?: TextValues) => string;

export function useTranslation(): { t: Translate } {
  const { t } = useLibraryTranslation(undefined, { i18n });
  return { t: t as Translate };
}

/** For texts that a service sends: the name of one of our texts, or a plain sentence, which comes back as it is. */
export const translateServiceText = (t: Translate, text: string, values?: TextValues) => t(text as TextKey, values);
