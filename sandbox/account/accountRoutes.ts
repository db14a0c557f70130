import { randomUUID } from 'node:crypto';

import type { Answer, Call, Route } from '../server/route';
import { photoOf } from './photoOf';

const accountOf = ({ state, member }: Call) => state.members[member!]!.account;

const VISITOR = {
  name: '',
  email: '',
  state: 'Anon',
  userType: '',
  isGraduate: false,
  createdOn: null,
  expires: null,
  emailOptIn: true,
  institution: '',
  photoIsSet: false,
  photoUrl: '',
  isComplete: true,
  sex: '',
  registrationSite: null,
};

/** Somebody who isn't signed in is known by a cookie alone. */
function answerVisitor({ state, cookies }: Call): Answer {
  const known = cookies['QX.TID'];
  const id = known ?? randomUUID();
  return {
    json: { ...VISITOR, ...state.visitor, id },
    headers: known ? {} : { 'Set-Cookie': `QX.TID=${id}; Domain={domain}; Path=/; Max-Age=31536000` },
  };
}

export function accountRoutes(): Route[] {
  const photos = new Map<string, { type: string; content: Buffer }>();

  const route = (method: 'GET' | 'POST', path: string, answer: Route['answer'], rules: Partial<Route> = {}): Route => ({
    method,
    host: 'account',
    path,
    token: 'member',
    answer,
    ...rules,
  });

  return [
    route('GET', '/account/member', (call) => (call.member ? { json: accountOf(call) } : answerVisitor(call)), {
      token: 'if any',
    }),
    route('POST', '/id/photo', (call) => {
      const photo = Buffer.isBuffer(call.body) && photoOf(call.body, call.headers['content-type']);
      if (!photo) return { status: 400, json: { message: 'There is no picture in a part named "photo".' } };
      const id = randomUUID();
      photos.set(id, photo);
      Object.assign(accountOf(call), { photoIsSet: true, photoUrl: `{account}/photos/${id}` });
      return { json: {} };
    }),
    route(
      'GET',
      '/photos/{id}',
      ({ params }) => {
        const photo = photos.get(params.id!);
        return photo ? { body: photo.content, type: photo.type } : { status: 404 };
      },
      { token: 'if any', anySource: true },
    ),
    route('POST', '/v6.0/account/update-email-settings', (call) => {
      const { EmailOptIn: emailOptIn } = (call.body ?? {}) as { EmailOptIn?: unknown };
      if (typeof emailOptIn !== 'boolean') {
        return { status: 400, json: { message: '"EmailOptIn" must be true or false.' } };
      }
      Object.assign(accountOf(call), { emailOptIn });
      return { json: {} };
    }),
    route('GET', '/v6.0/graduate/eligible', ({ state, member }) =>
      state.members[member!]!.eligible ? { json: { eligible: true } } : { status: 409, json: { eligible: false } },
    ),
    route('POST', '/v6.0/graduate/join', (call) => {
      if (!call.state.members[call.member!]!.eligible) {
        return { status: 409, json: { message: 'This member can’t join the graduate membership.' } };
      }
      Object.assign(accountOf(call), { state: 'Verified', isGraduate: true, expires: '@now+365d' });
      return { json: {} };
    }),
  ];
}
