import { Box } from '@/design-system';
import { IdCard, type IdCardProps, IdCustomisationModalScreen } from '@/features/id-card';

import { Page, Sample } from '../Page';

import { SignedIn } from '../SignedIn';

/** The canvas reads no vector pictures. */
const face = String(require('../../assets/icon.png'));

const ada: IdCardProps = {
  name: 'Ada Moss',
  state: 'Verified',
  institution: 'Test University',
  expires: '2027-07-01T12:00:00Z',
  isGraduate: false,
  enableCardFlip: true,
};

const cards: Record<string, IdCardProps> = {
  student: { ...ada, enableIntroWiggle: true },
  'with a photo': { ...ada, avatar: face },
  graduate: { ...ada, isGraduate: true },
  expired: { ...ada, state: 'Expired' },
  'not verified': { ...ada, state: 'Registered', expires: '', institution: '' },
  'long names': {
    ...ada,
    name: 'Theodore Featherstonehaugh-Montgomery',
    institution: 'The Royal Institute of Tests, Measurements and Everything Else',
  },
  'another script': { ...ada, name: '山田 太郎' },
  'without an end': { ...ada, expires: '' },
};

const exchangeCode = {
  valueToEncode: 'QXC.7KDM2R4W',
  valueToDisplay: '7KDM2R4W',
  displayUntil: '2099-01-01T00:00:00Z',
};

/** Pick a palette, and turn a card to see its back. */
export default function IdCards() {
  return (
    <SignedIn answers={{ '/member/exchange-code': exchangeCode }}>
      <Page>
        <Box height={420}>
          <IdCustomisationModalScreen />
        </Box>
        <Box flexDirection="row" flexWrap="wrap" justifyContent="center">
          {Object.entries(cards).map(([name, card]) => (
            <Sample key={name} name={name}>
              <Box width={390} overflow="hidden">
                <IdCard {...card} />
              </Box>
            </Sample>
          ))}
        </Box>
      </Page>
    </SignedIn>
  );
}
