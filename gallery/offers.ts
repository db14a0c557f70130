import type { Benefit, EnrichedBenefit } from '@/data';

import { logo, picture } from './pictures';

/** An offer with its brand, both as the services send them. */
export const offer = (number: number, displayName: string, fields: Partial<Benefit> = {}): EnrichedBenefit => ({
  benefit: {
    id: `benefit-${number}`,
    type: 'offer',
    partnerId: `brand-${number}`,
    displayName,
    defaultImageUrl: picture(number),
    channel: 'online',
    content: {},
    ...fields,
  },
  partner: { id: `brand-${number}`, displayName: `Brand ${number}`, logo: logo(number) },
});
