import { createHash } from 'node:crypto';
import type { Answer, Call, Route } from '../server/route';
import type { MemberState } from '../server/state';
import { findBenefit, findPerk, type BenefitSample } from '../world';
import { notFound } from './found';

/** How many new codes a member has asked for, by benefit; gone with the member's state at a reset. */
const renewals = new WeakMap<MemberState, Map<string, number>>();

function renewalsOf(member: MemberState, benefitId: string, isRenewing: boolean) {
  const counts = renewals.get(member) ?? new Map<string, number>();
  renewals.set(member, counts);
  const count = (counts.get(benefitId) ?? 0) + (isRenewing ? 1 : 0);
  counts.set(benefitId, count);
  return count;
}

/** "LARK-7C2E91": the same until the member asks for another. */
function codeFor(member: MemberState, benefitId: string, word: string, renewal: number) {
  const sum = createHash('sha1').update(`${member.account.id} ${benefitId} ${renewal}`).digest('hex');
  return `${word.slice(0, 4)}-${sum.slice(0, 6)}`.toUpperCase();
}

const hasEnded = ({ benefit }: BenefitSample, { fill }: Call) =>
  benefit.endDate !== undefined && Date.parse(fill(benefit.endDate)) < Date.now();

function open(call: Call, sample: BenefitSample | undefined): Answer {
  const member = call.state.members[call.member ?? ''];
  if (!sample || !member) return notFound;
  if (hasEnded(sample, call)) return { json: { error: { code: 'ENDED', message: 'This offer has ended.' } } };

  const { access, benefit } = sample;
  const isUnique = access.perkType === 3;
  if (!isUnique || access.code === '') return { json: access };

  const wantsNew = (call.body as { forceNew?: unknown } | null)?.forceNew === true;
  const renewal = renewalsOf(member, benefit.id, wantsNew && access.canReissue === true);
  const word = String(benefit.content.subdomain);
  const code = renewal === 0 && access.code ? access.code : codeFor(member, benefit.id, word, renewal);
  return { json: { ...access, code } };
}

const CHANNELS: Record<string, string> = { online: 'online', 'in-store': 'instore' };

export const perkRoutes: Route[] = [
  {
    method: 'POST',
    host: 'perks',
    path: '/access/{subdomain}/{channel}',
    token: 'member',
    answer: (call) => open(call, findPerk(call.params.subdomain, CHANNELS[call.params.channel ?? ''])),
  },
  {
    method: 'POST',
    host: 'perks',
    path: '/app/v6.0/offers/access',
    token: 'member',
    answer: (call) => {
      const id = (call.body as { OfferId?: unknown } | null)?.OfferId;
      const sample = typeof id === 'string' ? findBenefit(id) : undefined;
      return open(call, sample?.benefit.type === 'offer' ? sample : undefined);
    },
  },
];
