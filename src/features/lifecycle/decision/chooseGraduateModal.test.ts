import { chooseGraduateModal } from './chooseGraduateModal';

const student = { state: 'Verified', isGraduate: false } as const;
const graduate = { state: 'Verified', isGraduate: true } as const;
const expired = { state: 'Expired', isGraduate: false } as const;

const facts = {
  account: student,
  daysToExpiry: 200,
  isReverificationOn: true,
  fakeDoorVariant: 'off',
  hasSeenGraduateFakeDoorModal: false,
  hasSeenGraduatedModal: false,
  showWillBecomeGradModal: false,
  expiryAlertsDisabled: false,
  hasUserBecomeStuck: false,
  hasDismissedReverifyModal: false,
  joinNexalumeFailed: false,
};
const expiring = { ...facts, daysToExpiry: 30 };
const greeted = { ...facts, account: graduate, daysToExpiry: 20, hasSeenGraduatedModal: true };
const test = { ...facts, fakeDoorVariant: 'version-a' };

it.each([
  ['a student with time left', facts, 'dismiss'],
  ['nobody known yet', { ...facts, account: undefined, daysToExpiry: NaN }, 'dismiss'],
  ['a student whose status ends', expiring, 'reverify'],
  ['one day after they verified again', { ...facts, daysToExpiry: 364 }, 'dismiss'],
  ['the moment it has ended', { ...facts, daysToExpiry: 0 }, 'dismiss'],
  ['the same, who has closed the question', { ...expiring, hasDismissedReverifyModal: true }, 'dismiss'],
  ['the same, who wants no alerts', { ...expiring, expiryAlertsDisabled: true }, 'dismiss'],
  ['the same while nobody is asked', { ...expiring, isReverificationOn: false }, 'dismiss'],
  ['who goes on as a graduate', { ...expiring, showWillBecomeGradModal: true }, 'willGraduate'],
  ['an expired student, asked or not', { ...facts, account: expired, expiryAlertsDisabled: true }, 'reverify'],
  ['a failed join, before the question', { ...facts, account: expired, joinNexalumeFailed: true }, 'error'],
  ['who was refused, whatever else', { ...facts, joinNexalumeFailed: true, hasUserBecomeStuck: true }, 'dismiss'],
  ['a new graduate', { ...facts, account: graduate, daysToExpiry: 20 }, 'isGraduate'],
  ['a greeted one', { ...greeted, showWillBecomeGradModal: true }, 'dismiss'],
  ['the paid-plan test, before the greeting', { ...test, account: graduate }, 'graduate-fake-door'],
  ['the test after the question', { ...test, account: expired }, 'reverify'],
  ['who has seen the test', { ...test, hasSeenGraduateFakeDoorModal: true }, 'dismiss'],
] as const)('%s', (_, change, kind) => expect(chooseGraduateModal(change)).toBe(kind));
