import { z } from 'zod';

import { forms } from '@/data';

import { seeAllButton } from '../reports';
import { type SectionKind, readBlock } from '../section';
import { type PressedTile, SavedOffersSection, type SavedOffersSectionProps } from './SavedOffersSection';
import type { SavedOffersTile } from './savedTiles';

const where = { placement: 'your saved offers' };
const tile = { ...where, contentType: 'member saved quicklinks', shoppable: 'shoppable' };

export const savedOffers: SectionKind<SavedOffersSectionProps, SavedOffersTile, PressedTile> = {
  blocks: [
    readBlock(forms.block('app-saved-offers-homepage-section', { title: z.string() }), ({ title }) => ({
      props: { title },
    })),
  ],
  Section: SavedOffersSection,
  reports: () => ({
    seen: (item) => {
      const { benefit, partner } = item.benefit ?? { partner: item.partner };
      if (!benefit && !partner) return undefined;
      return {
        ...tile,
        contentName: (benefit ?? partner)?.displayName ?? '',
        benefitId: benefit?.id ?? '',
        partnerId: partner?.id ?? '',
        isSaveable: 'FALSE',
      };
    },
    pressed: (press) => {
      if (press.type === 'see-all') return { ...where, ...seeAllButton(press.linkDestination) };
      const { benefit, partner } = press.item;
      return {
        ...tile,
        benefitId: benefit?.id ?? '',
        contentName: benefit?.displayName,
        linkDestination: '',
        partnerId: partner?.id,
      };
    },
    eventOf: ({ type }) => (type === 'see-all' ? 'content interaction' : 'favourite content interaction'),
  }),
};
