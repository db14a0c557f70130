import type { Answer, Call, Route } from '../server/route';
import { findGiveaway } from '../world';
import { notFound } from './found';

const entriesIn = ({ state }: Call, id: string) =>
  Object.values(state.members).filter(({ entered }) => entered.includes(id)).length;

function readGiveaway(call: Call): Answer {
  const giveaway = findGiveaway(call.params.giveaway)?.giveaway;
  if (!giveaway) return notFound;
  return { json: { ...giveaway, numberOfEntries: giveaway.numberOfEntries + entriesIn(call, giveaway.id) } };
}

/** Who hasn't entered hears the same as the others: the draw alone decides what stands here. */
function readStatus({ params, claims }: Call): Answer {
  if (claims?.quorvex_id !== params.member)
    return { status: 403, json: { message: 'These entries are someone else’s.' } };
  const sample = findGiveaway(params.giveaway);
  return sample ? { json: { status: sample.status } } : notFound;
}

function enter({ params, member, state, fill }: Call): Answer {
  const giveaway = findGiveaway(params.giveaway)?.giveaway;
  const account = state.members[member ?? ''];
  if (!giveaway || !account) return notFound;
  if (Date.parse(fill(giveaway.endDate)) < Date.now())
    return { status: 409, json: { message: 'The giveaway has ended.' } };
  if (account.entered.includes(giveaway.id)) return { status: 409, json: { message: 'One entry is all there is.' } };
  account.entered.push(giveaway.id);
  return { json: {} };
}

export const giveawayRoutes: Route[] = [
  { method: 'GET', host: 'content', path: '/giveaways/{giveaway}', token: 'never', answer: readGiveaway },
  {
    method: 'GET',
    host: 'content',
    path: '/competitions/{giveaway}/entries/{member}',
    token: 'member',
    answer: readStatus,
  },
  { method: 'POST', host: 'content', path: '/competitions/{giveaway}/entries', token: 'member', answer: enter },
];
