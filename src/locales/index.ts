export { durationText } from './durationText';
export { getLanguage } from './getLanguage';
export { getReadingDirection } from './getReadingDirection';
export { i18n } from './i18n';
export { type AnyTextKey, type Locale, type TextKey, isLocale, localeResources } from './localeResources';
export { type TextValues, type Translate, translateServiceText } from './translate';
export { useTranslation } from './useTranslation';
