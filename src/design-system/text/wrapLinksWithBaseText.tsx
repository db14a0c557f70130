import { StyleSheet } from 'react-native';

import { Sentry } from '@/logging';
import { opener } from '@/platform/opener';

import type { RunList } from './parseTagsWithBaseText';
import { TextBase } from './TextBase';

const LINK = /\b(?:https?:\/\/|www\.)[-A-Z0-9+&@#/%?=~_|!:,.;]*[-A-Z0-9+&@#/%=~_|]/gi;

const secureAddress = (link: string) =>
  /^https?:\/\//i.test(link) ? link.replace(/^https?/i, 'https') : `https://${link}`;

function isReadable(address: string) {
  try {
    return Boolean(new URL(address));
  } catch (error) {
    const reason = error instanceof Error ? error.message : String(error);
    Sentry.captureException(new Error(`Unable to parse string to URL, '${address}': ${reason}`));
    return false;
  }
}

const open = (address: string) => void opener.openInAppBrowser(address).catch(() => undefined);

/** Turns web addresses into runs that open in the in-app browser. One that no browser could open stays plain text. */
export function wrapLinksWithBaseText(text: string | undefined): RunList {
  if (!text) return [];
  const runs: RunList = [];
  let end = 0;
  for (const { index, 0: link } of text.matchAll(LINK)) {
    const address = secureAddress(link);
    if (!isReadable(address)) continue;
    if (index > end) runs.push(text.slice(end, index));
    end = index + link.length;
    // Not a themed text: that would bring the default style with it, in place of the one around the link.
    runs.push(
      <TextBase key={index} style={styles.link} onPress={() => open(address)}>
        {link}
      </TextBase>,
    );
  }
  if (end < text.length) runs.push(text.slice(end));
  return runs;
}

const styles = StyleSheet.create({ link: { textDecorationLine: 'underline' } });
