import type { SavedItem } from '../server/state';
import type { Benefit } from './benefits';
import { offers } from './feeds';
import { benefitId, copyOf, partnerId } from './identifiers';

const toSaved = ({ id, type, channel, partnerId: owner, content }: Benefit, createdAt: string): SavedItem =>
  type === 'offer'
    ? { id, type: 'OFFER', createdAt }
    : {
        id,
        type: 'PERK',
        createdAt,
        channel,
        subdomain: String(content.subdomain),
        region: 'GB',
        isBoosted: content.isBoosted === true,
        partnerId: owner,
      };

/** A list longer than anybody's: of each offer there are as many copies as it takes. */
export const manySaved = (count: number): SavedItem[] =>
  Array.from({ length: count }, (_, place) => {
    const offer = offers[place % offers.length]!;
    return toSaved({ ...offer, id: copyOf(offer.id, Math.floor(place / offers.length)) }, `@now-${place + 1}h`);
  });

/** By the member's short name. */
export const savedAtStart: Record<string, SavedItem[]> = {
  ada: [
    {
      id: benefitId('0101'),
      type: 'PERK',
      createdAt: '@now-1d',
      channel: 'online',
      subdomain: 'larkfield',
      region: 'GB',
      isBoosted: false,
      partnerId: partnerId('01'),
    },
    {
      id: benefitId('1601'),
      type: 'PERK',
      createdAt: '@now-1d2h',
      channel: 'online',
      subdomain: 'bramblo',
      region: 'GB',
      isBoosted: false,
      partnerId: partnerId('16'),
    },
    { id: partnerId('16'), type: 'BRAND', createdAt: '@now-1d3h', isAutoSaved: true },
    { id: benefitId('1703'), type: 'OFFER', createdAt: '@now-2d' },
    { id: partnerId('01'), type: 'BRAND', createdAt: '@now-3d', isAutoSaved: false },
    // From a time when people could be followed; nobody shows them any more.
    { id: 'someone', type: 'USER', createdAt: '@now-4d' },
  ],
};
