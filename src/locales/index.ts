export { durationText } from './durationText';
export { getLanguage } from './getLanguage';
export { i18n } from './i18n';
export { isLocale, localeResources, type Locale, type TextKey } from './localeResources';
export { translateServiceText, useTranslation, type TextValues, type Translate } from './useTranslation';
