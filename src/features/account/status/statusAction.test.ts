import { type MemberStatus, statusAction } from './statusAction';

const student: MemberStatus = { state: 'Verified', isGraduate: false, willBecomeGraduate: false };

it.each<[string, Partial<MemberStatus>, boolean, string | undefined]>([
  ['a student with time left', {}, false, undefined],
  ['a student whose status ends', {}, true, 'reverify'],
  ['one who goes on as a graduate', { willBecomeGraduate: true }, true, 'grad-flow'],
  ['a graduate', { isGraduate: true }, false, 'grad-flow'],
  ['who has only registered', { state: 'Registered' }, false, 'verify'],
  ['whose status has ended', { state: 'Expired', isGraduate: true }, false, 'reverify'],
  ['half a registration', { state: 'PartRegistered' }, false, undefined],
])('%s', (_, status, isExpiring, action) =>
  expect(statusAction({ ...student, ...status }, isExpiring)?.action).toBe(action),
);
