export { parseTagsWithBaseText } from './parseTagsWithBaseText';
export { Text, type TextProps } from './Text';
export { wrapLinksWithBaseText } from './wrapLinksWithBaseText';
