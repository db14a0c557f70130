import path from 'node:path';

import { complaint } from './houseRules';

const file = (name: string) => path.join(__dirname, '..', 'src', name);

it.each([
  ['features/home/HomeScreen.tsx', '@/data/benefits', undefined],
  ['features/home/HomeScreen.tsx', './sections', undefined],
  ['features/home/HomeScreen.tsx', '@/features/partner', undefined],
  ['features/home/HomeScreen.tsx', 'react', undefined],
  ['features/home/HomeScreen.tsx', '@/features/partner/PartnerScreen', /hands out/],
  ['features/home/HomeScreen.tsx', '../partner', /@\/features\/partner/],
  ['network/apiClient.ts', '@/member', /lies below/],
  ['network/apiClient.ts', '../member', /@\/member/],
  ['network/apiClient.ts', '@/network/cookies', /relative/],
  ['features/partner/PartnerScreen.tsx', '@/features/home', /lies below/],
  ['design-system/cards/Card.tsx', '@/data', /knows nothing/],
  ['design-system/cards/Card.tsx', '@/links', undefined],
  ['design-system/cards/Card.test.tsx', '@/member', undefined],
  ['data/lists.ts', '@/helpers/dates', /no place/],
  ['data/lists.test.ts', '@/testing/services', undefined],
  ['data/lists.ts', '@/testing/services', /Only tests/],
])('%s using %s', (from, source, expected) => {
  const message = complaint(file(from), source);
  if (expected) expect(message).toMatch(expected);
  else expect(message).toBeUndefined();
});
