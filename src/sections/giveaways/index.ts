import { type FeedItem, forms } from '@/data';

import { identifyWithName } from '../reports';
import { type SectionKind, readBlock } from '../section';
import { GiveawaySection } from './GiveawaySection';
import { GiveawaySectionHome } from './GiveawaySectionHome';

export { GiveawaySection, GiveawaySectionHome };

const where = { feedType: 'latest-benefits', placement: 'giveaways', shoppable: 'shoppable' };

export const giveaways: SectionKind<object, FeedItem> = {
  blocks: [readBlock(forms.block('app-giveaway-section', { title: forms.text.nullable() }), () => ({ props: {} }))],
  Section: GiveawaySectionHome,
  reports: () => ({
    seen: (item) => item.benefit && { ...where, ...identifyWithName(item), isSaveable: 'FALSE' },
    pressed: (press) =>
      press.type === 'content' ? { ...where, ...identifyWithName(press.item), linkDestination: '' } : undefined,
  }),
};
