import { library } from './i18n';
import { type Locale, localeResources } from './localeResources';

const RIGHT_TO_LEFT: Locale[] = ['ar-SA'];

/** Which way the texts on screen run. A language whose texts aren't written yet shows English ones. */
export function getReadingDirection(): 'ltr' | 'rtl' {
  const language = library.language as Locale;
  const hasTexts = () => Object.keys(localeResources[language].translation).length > 0;
  return RIGHT_TO_LEFT.includes(language) && hasTexts() ? 'rtl' : 'ltr';
}
