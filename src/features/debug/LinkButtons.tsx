import { type Href, router } from 'expo-router';

import { UNKNOWN_PARTNER } from '@/links';

import { SecondaryButton } from './pieces';

/** A perk that no list shows. */
export const hiddenPerk = (subdomain: string): Href => ({
  pathname: '/partners/[id]/view',
  params: { id: UNKNOWN_PARTNER, subdomain, accessChannel: 'online' },
});

export const LinkButtons = ({ links }: { links: Record<string, Href> }) =>
  Object.entries(links).map(([text, href]) => (
    <SecondaryButton key={text} text={text} onPress={() => router.push(href)} />
  ));
