import type { Answer, Call, Route } from '../server/route';
import type { MemberState, SavedItem } from '../server/state';
import { findBenefit, findPartner, hasContent } from '../world';
import { notFound } from './found';

type Fields = Record<string, unknown>;

const done: Answer = { json: {} };
const refused = (message: string): Answer => ({ status: 400, json: { message } });

/** Hands the member's state and the sent fields to a change that needs both. */
const change =
  (run: (member: MemberState, fields: Fields, call: Call) => Answer) =>
  (call: Call): Answer => {
    const member = call.state.members[call.member ?? ''];
    return member ? run(member, (call.body ?? {}) as Fields, call) : notFound;
  };

function save(member: MemberState, item: Omit<SavedItem, 'createdAt'>) {
  const others = member.saved.filter(({ id, type }) => id !== item.id || type !== item.type);
  member.saved = [{ ...item, createdAt: new Date().toISOString() }, ...others];
  return done;
}

/** Also when there was nothing: two quick taps may send it twice. */
function remove(member: MemberState, type: SavedItem['type'], id: unknown) {
  member.saved = member.saved.filter((item) => item.id !== id || item.type !== type);
  return done;
}

function saveBrand(member: MemberState, { brandId, isAutoSaved }: Fields): Answer {
  if (typeof brandId !== 'string' || typeof isAutoSaved !== 'boolean')
    return refused('brandId and isAutoSaved are needed.');
  if (!findPartner(brandId)) return notFound;
  const isChosen = member.saved.some(
    ({ id, type, isAutoSaved: isAuto }) => id === brandId && type === 'BRAND' && !isAuto,
  );
  // What the member saved by hand doesn't become a mere companion of an offer.
  return isChosen && isAutoSaved ? done : save(member, { id: brandId, type: 'BRAND', isAutoSaved });
}

const PERK_FIELDS = ['id', 'channel', 'partnerId', 'region', 'subdomain'];

/** Saving and removing a perk takes the same fields. */
const missingPerkField = (fields: Fields) =>
  PERK_FIELDS.find((name) => typeof fields[name] !== 'string' || fields[name] === '');

function savePerk(member: MemberState, fields: Fields): Answer {
  const missing = missingPerkField(fields);
  if (missing) return refused(`${missing} is needed.`);
  const benefit = findBenefit(String(fields.id))?.benefit;
  if (benefit?.type !== 'perk') return notFound;
  return save(member, {
    id: benefit.id,
    type: 'PERK',
    channel: String(fields.channel),
    subdomain: String(fields.subdomain),
    region: String(fields.region),
    isBoosted: fields.isBoosted === true,
    partnerId: String(fields.partnerId),
  });
}

function removePerk(member: MemberState, fields: Fields): Answer {
  const missing = missingPerkField(fields);
  return missing ? refused(`${missing} is needed.`) : remove(member, 'PERK', fields.id);
}

function saveOffer(member: MemberState, { offerId }: Fields): Answer {
  if (typeof offerId !== 'string') return refused('offerId is needed.');
  return findBenefit(offerId)?.benefit.type === 'offer' ? save(member, { id: offerId, type: 'OFFER' }) : notFound;
}

/** Brands without student offers: members ask for them, by a petition or by a vote. */
const REQUESTS = [
  { list: 'petitions', count: 'petition-count', rank: 4, atStart: 99 },
  { list: 'votes', count: 'vote-count', rank: 5, atStart: 1234 },
];

function requestRoutes({ list, count, rank, atStart }: (typeof REQUESTS)[number]): Route[] {
  const partnerOf = (id: string | undefined) => {
    const partner = findPartner(id);
    return partner?.customerLevel === rank ? partner : undefined;
  };
  const read = ({ params, state, member }: Call): Answer => {
    const partner = partnerOf(params.partner);
    if (!partner || !hasContent(params.region)) return notFound;
    const signers = Object.entries(state.members).filter(([, { signed }]) => signed.includes(partner.id));
    return { json: { total: atStart + signers.length, enrolled: signers.some(([name]) => name === member) } };
  };
  const sign = change((member, { brandId, regionCode }) => {
    if (typeof brandId !== 'string' || typeof regionCode !== 'string')
      return refused('brandId and regionCode are needed.');
    const partner = partnerOf(brandId);
    if (!partner || !hasContent(regionCode)) return notFound;
    if (member.signed.includes(partner.id)) return { status: 409, json: { message: 'Once is enough.' } };
    member.signed.push(partner.id);
    return done;
  });
  return [
    { method: 'GET', host: 'saved', path: `/${list}/{region}/{partner}`, token: 'member', answer: read },
    { method: 'GET', host: 'saved', path: `/${count}/{region}/{partner}`, token: 'never', answer: read },
    { method: 'POST', host: 'saved', path: `/${list}`, token: 'member', answer: sign },
  ];
}

const own = { host: 'saved', token: 'member' } as const;

export const savedRoutes: Route[] = [
  { ...own, method: 'GET', path: '/saved-items', answer: change(({ saved }) => ({ json: saved })) },
  { ...own, method: 'POST', path: '/brands', answer: change(saveBrand) },
  {
    ...own,
    method: 'DELETE',
    path: '/brands/{id}',
    answer: change((member, _, { params }) => remove(member, 'BRAND', params.id)),
  },
  { ...own, method: 'POST', path: '/perks', answer: change(savePerk) },
  { ...own, method: 'DELETE', path: '/perks', answer: change(removePerk) },
  { ...own, method: 'POST', path: '/offers', answer: change(saveOffer) },
  {
    ...own,
    method: 'DELETE',
    path: '/offers/{id}',
    answer: change((member, _, { params }) => remove(member, 'OFFER', params.id)),
  },
  ...REQUESTS.flatMap(requestRoutes),
];
