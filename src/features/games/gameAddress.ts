import { GAMES_BASE_URL, WEB_DOMAIN } from '@/config';
import type { MemberAccount } from '@/member';
import { uriSafeBase64Encode } from '@/reporting';

type Player = Pick<MemberAccount, 'id' | 'name' | 'email'>;

const ANONYMOUS = { id: 'Anonymous', name: 'Anonymous', email: `anonymous@${WEB_DOMAIN}` };

export const gamePageOf = (campaignName: string) => `${GAMES_BASE_URL}/${encodeURIComponent(campaignName)}`;

/** The game's page. It learns who plays only from members who allow that. */
export function gameAddress(campaignName: string, account: Player | undefined, isAllowed: boolean) {
  const { id, name, email } = isAllowed
    ? { id: account?.id ? uriSafeBase64Encode(account.id) : '', name: account?.name ?? '', email: account?.email ?? '' }
    : ANONYMOUS;
  const query = Object.entries({ id, name, email }).map(([key, value]) => `${key}=${encodeURIComponent(value)}`);
  return `${gamePageOf(campaignName)}?${query.join('&')}`;
}
