import { Children, type ReactNode } from 'react';
import { StyleSheet } from 'react-native';

import { useHeading } from '../access';
import { parseTagsWithBaseText } from './parseTagsWithBaseText';
import { ThemedText, type ThemedTextProps } from './ThemedText';
import { wrapLinksWithBaseText } from './wrapLinksWithBaseText';

/** The first that is set counts. */
type Modes = {
  /** Draws `b`, `strong`, `u` and `s` in the text. */
  renderTags?: boolean;
  /** Web addresses in the text open when tapped. */
  formatLinks?: boolean;
  /** Marks long names in narrow tiles. The phone breaks them, given `android_hyphenationFrequency="full"`. */
  hyphenateText?: boolean;
};

export type TextProps = ThemedTextProps & Modes;

/** Where the focus goes when something opens. */
const Heading = (props: ThemedTextProps) => <ThemedText ref={useHeading()} {...props} />;

export function Text({ renderTags, formatLinks, hyphenateText, ...props }: TextProps) {
  const Kind = props.accessibilityRole === 'header' ? Heading : ThemedText;
  if (renderTags) return <Kind {...props}>{parseTagsWithBaseText(asText(props.children), lettering(props))}</Kind>;
  if (formatLinks) return <Kind {...props}>{wrapLinksWithBaseText(asText(props.children))}</Kind>;
  return <Kind {...props} />;
}

const asText = (children: ReactNode) => Children.toArray(children).join('');

const LETTERING = new Set([
  'color',
  'fontFamily',
  'fontSize',
  'fontStyle',
  'fontWeight',
  'letterSpacing',
  'lineHeight',
  'textDecorationLine',
  'textTransform',
]);

const pickLettering = (values: object) =>
  Object.fromEntries(Object.entries(values).filter(([name, value]) => LETTERING.has(name) && value !== undefined));

/**
 * What a run takes over from the text around it, so that the caller's size and colour win over those of its tag.
 * The rest (margins, identifiers, press handlers) belongs to the text as a whole and must not come twice.
 */
const lettering = ({ variant, style, ...props }: ThemedTextProps): ThemedTextProps => ({
  ...(variant && { variant }),
  ...pickLettering(props),
  style: pickLettering(StyleSheet.flatten(style) ?? {}),
});
