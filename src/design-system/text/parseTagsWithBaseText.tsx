import type { ReactElement } from 'react';

import { runAttributes } from './runAttributes';
import { ThemedText, type ThemedTextProps } from './ThemedText';

/** The children of a text: plain pieces and styled runs, in order. */
export type RunList = (string | ReactElement)[];

const tagProps: Record<string, ThemedTextProps> = {
  b: { variant: 'heavy' },
  strong: { variant: 'heavy' },
  u: { textDecorationLine: 'underline' },
  s: { textDecorationLine: 'line-through' },
};

const TAG_PAIR = /<(b|strong|u|s)\s*([^>]*)>(.*?)<\/\1>/gi;

/** Turns `b`, `strong`, `u` and `s` into styled runs; any other markup stays as it is written. */
export function parseTagsWithBaseText(text: string | undefined, base: ThemedTextProps = {}): RunList {
  if (!text) return [];
  const runs: RunList = [];
  let end = 0;
  for (const { index, 0: pair, 1: tag = '', 2: attributes = '', 3: content } of text.matchAll(TAG_PAIR)) {
    if (index > end) runs.push(text.slice(end, index));
    end = index + pair.length;
    const props = { ...base, ...tagProps[tag.toLowerCase()], ...runAttributes(attributes, base) };
    runs.push(
      <ThemedText key={index} {...props}>
        {parseTagsWithBaseText(content, props)}
      </ThemedText>,
    );
  }
  if (end < text.length) runs.push(text.slice(end));
  return runs;
}
