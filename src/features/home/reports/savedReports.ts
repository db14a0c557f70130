import type { PressedTile } from '../sections/saved/SavedOffersSection';
import type { SavedOffersTile } from '../sections/saved/savedTiles';
import type { SectionPressEvent } from '../sections/sectionHost';
import { type SectionReports, seeAllButton } from './sectionReports';

const PLACEMENT = { placement: 'your saved offers' };
const TILE = { ...PLACEMENT, contentType: 'member saved quicklinks', shoppable: 'shoppable' };

export const savedReports: SectionReports<SavedOffersTile, SectionPressEvent<PressedTile>> = {
  seen: (tile) => {
    const { benefit, partner } = tile.benefit ?? { partner: tile.partner };
    return {
      ...TILE,
      contentName: (benefit ?? partner)?.displayName ?? '',
      benefitId: benefit?.id ?? '',
      partnerId: partner?.id ?? '',
      isSaveable: 'FALSE',
    };
  },
  pressed: (press) => {
    if (press.type === 'see-all') return { ...PLACEMENT, ...seeAllButton(press.linkDestination) };
    const { benefit, partner } = press.item;
    return {
      ...TILE,
      benefitId: benefit?.id ?? '',
      contentName: benefit?.displayName,
      linkDestination: '',
      partnerId: partner?.id,
    };
  },
  eventOf: ({ type }) => (type === 'see-all' ? 'content interaction' : 'favourite content interaction'),
};
