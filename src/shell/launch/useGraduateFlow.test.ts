import { isGraduateFlowDue } from './useGraduateFlow';

const inDays = (days: number) => new Date(Date.now() + days * 86_400_000 + 60_000).toISOString();

const facts = {
  account: { state: 'Verified', isGraduate: false, expires: inDays(200) } as const,
  isFlowOn: true,
  isReverificationOn: true,
  hasSeenGraduateFakeDoorModal: false,
  hasSeenGraduatedModal: false,
  showWillBecomeGradModal: false,
  expiryAlertsDisabled: false,
  hasUserBecomeStuck: false,
};
const expired = { state: 'Expired', isGraduate: false, expires: inDays(-3) } as const;
const graduate = { ...facts.account, isGraduate: true };
const expiring = { ...facts.account, expires: inDays(30) };

it.each([
  ['a member with time left', {}, false],
  ['no account yet', { account: undefined }, false],
  ['an expired student', { account: expired }, true],
  ['one who has seen what comes next', { account: expired, hasSeenGraduateFakeDoorModal: true }, false],
  ['a graduate who was not congratulated yet', { account: graduate }, true],
  ['the same while the flow is off', { account: graduate, isFlowOn: false }, false],
  ['the same after they got stuck', { account: graduate, hasUserBecomeStuck: true }, false],
  ['30 days left', { account: expiring }, true],
  ['31 days left', { account: { ...facts.account, expires: inDays(31) } }, false],
  ['30 days left, asked 7 days ago', { account: expiring, lastSeenReverifyModalDate: inDays(-7.1) }, true],
  ['30 days left, asked 6 days ago', { account: expiring, lastSeenReverifyModalDate: inDays(-6) }, false],
  ['30 days left, alerts off', { account: expiring, expiryAlertsDisabled: true }, false],
])('%s', (_, change, expected) => expect(isGraduateFlowDue({ ...facts, ...change })).toBe(expected));
