import type { MemberState } from '../server/state';
import { savedAtStart } from '../world';

interface Sample {
  /** Repeated, it makes the member's identifier. */
  digit: string;
  name: string;
  account?: Record<string, unknown>;
  eligible?: boolean;
  isNew?: boolean;
}

const SAMPLES: Record<string, Sample> = {
  ada: { digit: '1', name: 'Ada Moss' },
  ben: { digit: '2', name: 'Ben Okoro', account: { state: 'Registered', expires: null } },
  eve: { digit: '3', name: 'Eve Lindqvist', account: { state: 'Expired', expires: '@now-3d' }, eligible: true },
  fay: { digit: '4', name: 'Fay Orlov', account: { expires: '@now+5d3h' }, eligible: true },
  sam: {
    digit: '5',
    name: 'Sam Field',
    account: {
      email: 'sam@quorvex.example',
      institution: 'Royal Institute of Tests and Measurements',
      // Fields that the app doesn't know, for the screen that shows all there are.
      labels: ['a', 'b'],
      points: 0,
      note: 'This note is just forty characters long.',
    },
    eligible: true,
  },
  gia: {
    digit: '6',
    name: 'Gia Marchetti',
    account: { isGraduate: true, photoIsSet: true, photoUrl: '{images}/avatar.png' },
  },
  ted: { digit: '7', name: 'Theodore Featherstonehaugh-Montgomery', account: { userType: 'Staff', isGraduate: true } },
  nils: { digit: '8', name: 'Nils Berg', account: { regionCode: 'NO', cultureCode: 'nb-NO', institution: '' } },
  ivy: { digit: '9', name: 'Ivy Castellan', isNew: true },
  kai: { digit: 'a', name: '山田 太郎', account: { expires: '@now+30d' } },
  max: { digit: 'b', name: 'Max Duval', account: { state: 'Expired', expires: '@now-30d' } },
  kit: { digit: 'c', name: 'Kit Novak', account: { state: 'Registered', expires: null }, isNew: true },
  'apple.sam': { digit: 'd', name: 'Sam Appleby', account: { email: 'apple.sam@quorvex.example' } },
};

const identifier = (digit: string) =>
  [8, 4, 4, 4, 12].map((length, part) => (({ 2: '4', 3: '8' })[part] ?? digit) + digit.repeat(length - 1)).join('-');

export const startMembers = (): Record<string, MemberState> =>
  Object.fromEntries(
    Object.entries(SAMPLES).map(([shortName, { digit, name, account, eligible = false, isNew = false }]) => [
      shortName,
      {
        account: {
          id: identifier(digit),
          name,
          email: `${shortName}@example.org`,
          state: 'Verified',
          userType: 'Student',
          isGraduate: false,
          regionCode: 'GB',
          cultureCode: 'en-GB',
          createdOn: '@now-400d',
          expires: '@now+200d',
          emailOptIn: true,
          institution: 'Test University',
          photoIsSet: false,
          photoUrl: '',
          isComplete: true,
          sex: '',
          registrationSite: null,
          ...account,
        },
        isNew,
        eligible,
        saved: structuredClone(savedAtStart[shortName] ?? []),
        entered: [],
        signed: [],
      },
    ]),
  );
