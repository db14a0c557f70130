import { reasonForGraduateFlow } from './useGraduateFlow';

const inDays = (days: number) => new Date(Date.now() + days * 86_400_000 + 60_000).toISOString();

const facts = {
  account: { state: 'Verified', isGraduate: false, expires: inDays(200) } as const,
  isReverificationOn: true,
  hasSeenGraduateFakeDoorModal: false,
  hasSeenGraduatedModal: false,
  showWillBecomeGradModal: false,
  expiryAlertsDisabled: false,
};
const expired = { state: 'Expired', isGraduate: false, expires: inDays(-3) } as const;
const expiring = { ...facts.account, expires: inDays(30) };

it.each([
  ['a member with time left', {}, undefined],
  ['no account yet', { account: undefined }, undefined],
  ['an expired student', { account: expired }, 'expired'],
  ['one who has seen what comes next', { account: expired, hasSeenGraduateFakeDoorModal: true }, undefined],
  ['a graduate who was not congratulated yet', { account: { ...facts.account, isGraduate: true } }, 'graduate'],
  ['30 days left', { account: expiring }, 'expiring'],
  ['31 days left', { account: { ...facts.account, expires: inDays(31) } }, undefined],
  ['hours left', { account: { ...facts.account, expires: inDays(0.2) } }, 'expiring'],
  ['an end that the service hasn’t noticed', { account: { ...facts.account, expires: inDays(-0.2) } }, undefined],
  ['30 days left, asked 7 days ago', { account: expiring, lastSeenReverifyModalDate: inDays(-7.1) }, 'expiring'],
  ['30 days left, asked 6 days ago', { account: expiring, lastSeenReverifyModalDate: inDays(-6) }, undefined],
  ['30 days left, alerts off', { account: expiring, expiryAlertsDisabled: true }, undefined],
  ['who has just pressed "keep saving"', { account: expiring, showWillBecomeGradModal: true }, 'keeps saving'],
])('%s', (_, change, reason) => expect(reasonForGraduateFlow({ ...facts, ...change })).toBe(reason));
