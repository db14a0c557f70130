import { z } from 'zod';

import { forms } from '@/data';

import { trimListName } from '../parts/benefits/listFeedName';
import { identify, seeAllButton } from '../reports';
import { type SectionKind, readBlock } from '../section';
import { PerkSection, type PerkSectionItem, type PerkSectionProps } from './PerkSection';

export const perkList: SectionKind<PerkSectionProps, PerkSectionItem> = {
  blocks: [
    readBlock(
      forms.block('app-perk-list-section', { title: forms.text.nullable(), list: z.string() }),
      ({ title, list }) => ({ props: { title: title ?? undefined, listName: trimListName(list) } }),
    ),
  ],
  Section: PerkSection,
  reports({ props: { listName } }) {
    const where = { feedType: `list-${listName}`, placement: listName };
    return {
      seen: ({ data }) => data.benefit && { ...where, ...identify(data), shoppable: 'shoppable', isSaveable: 'TRUE' },
      pressed: (press) => {
        if (press.type === 'see-all') return { ...where, ...seeAllButton(press.linkDestination) };
        const { data, linkDestination } = press.item;
        return { ...where, ...identify(data), linkDestination, shoppable: 'shoppable' };
      },
    };
  },
};
