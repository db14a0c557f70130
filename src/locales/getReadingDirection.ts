import { library } from './i18n';

/** Which way the texts on screen run. Other Arabic phones than those of Saudi Arabia show English. */
export const getReadingDirection = (): 'ltr' | 'rtl' => (library.language === 'ar-SA' ? 'rtl' : 'ltr');
