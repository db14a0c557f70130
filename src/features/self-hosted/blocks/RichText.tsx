import type { ReactNode } from 'react';
import type { FlexAlignType, TextStyle } from 'react-native';

import { Box, Text, type TextProps } from '@/design-system';
import { Sentry } from '@/logging';
import { opener } from '@/platform/opener';

/** What editors' text fields consist of. Any field may be missing. */
interface Leaf {
  text: string;
  bold?: boolean;
  italic?: boolean;
  underline?: boolean;
  strikethrough?: boolean;
}

interface Element {
  children: unknown[];
  /** A paragraph unless it's one of those below. */
  type?: string;
  textAlign?: TextStyle['textAlign'];
  /** Of a link. */
  url?: string;
}

interface Lettering {
  color?: string;
  variant?: TextProps['variant'];
}

const has = (node: unknown, isGood: (fields: Record<string, unknown>) => boolean) =>
  typeof node === 'object' && node !== null && isGood(node as Record<string, unknown>);
const isLeaf = (node: unknown): node is Leaf => has(node, ({ text }) => typeof text === 'string');
const isElement = (node: unknown): node is Element => has(node, ({ children }) => Array.isArray(children));

export const textAlignToFlexAlignType = (textAlign?: string): FlexAlignType =>
  textAlign === 'center' ? 'center' : textAlign === 'right' ? 'flex-end' : 'flex-start';

function RichTextNode({ node, color, variant }: Lettering & { node: Leaf }) {
  const line = node.strikethrough ? 'line-through' : node.underline ? 'underline' : undefined;
  return (
    <Text
      variant={variant}
      style={{
        color,
        ...(node.bold && { fontWeight: 'bold' }),
        ...(node.italic && { fontStyle: 'italic' }),
        ...(line && { textDecorationLine: line }),
      }}
    >
      {node.text}
    </Text>
  );
}

const openLink = (url: string) =>
  void opener.open(url).catch((error: unknown) => Sentry.captureException(error, { tags: { url } }));

function RichTextLink({ url, color, children }: Pick<Element, 'url'> & { color?: string; children: unknown[] }) {
  if (children.length === 0) return null;
  return (
    <Text
      testID="rich-text-link"
      accessibilityRole="link"
      textDecorationLine="underline"
      onPress={url ? () => openLink(url) : undefined}
    >
      <RichText color={color}>{children}</RichText>
    </Text>
  );
}

/** Its items stand one below the other, each behind its marker. */
const RichTextList = ({ items, isNumbered, ...lettering }: Lettering & { items: unknown[]; isNumbered: boolean }) => (
  <Box paddingStart="s2" paddingVertical="s2">
    {items.map((item, index) => {
      const textAlign = isElement(item) ? item.textAlign : undefined;
      return (
        <Text key={index} marginBottom="s1" style={{ textAlign, alignSelf: textAlignToFlexAlignType(textAlign) }}>
          <RichTextNode node={{ text: isNumbered ? `${index + 1}.` : '• ' }} {...lettering} />
          <RichText {...lettering}>{[item]}</RichText>
        </Text>
      );
    })}
  </Box>
);

function RichTextElement({ element, ...lettering }: Lettering & { element: Element }) {
  const { type, textAlign, children, url } = element;
  const content: ReactNode = <RichText {...lettering}>{children}</RichText>;
  switch (type) {
    case 'blockquote':
      return (
        <Box borderStartWidth={4} borderColor="grey_main" paddingStart="s2">
          <Text style={{ textAlign }}>{content}</Text>
        </Box>
      );
    case 'ul':
    case 'ol':
      return <RichTextList items={children} isNumbered={type === 'ol'} {...lettering} />;
    case 'li':
      return content;
    case 'indent':
      return <Box paddingStart="s2">{content}</Box>;
    case 'link':
      return (
        <RichTextLink url={url} color={lettering.color}>
          {children}
        </RichTextLink>
      );
    default:
      return <Text style={{ textAlign }}>{content}</Text>;
  }
}

/** A text as editors write it, with links, lists and quotes. What can't be read is left out. */
export function RichText({ children, ...lettering }: Lettering & { children: unknown }) {
  if (!Array.isArray(children)) return null;
  return children.map((node: unknown, index) => {
    if (isLeaf(node)) return <RichTextNode key={index} node={node} {...lettering} />;
    return isElement(node) ? <RichTextElement key={index} element={node} {...lettering} /> : null;
  });
}
