import { forms } from '@/data';

import { type SectionKind, readBlock } from '../section';
import { LifecycleManagementSectionHome } from './LifecycleManagementSectionHome';

export const expiryNotice: SectionKind<object> = {
  blocks: [
    readBlock(forms.block('app-lifecycle-management-section', { title: forms.text.nullable() }), () => ({ props: {} })),
  ],
  Section: LifecycleManagementSectionHome,
  reports: () => ({
    sectionSeen: {
      contentName: 'Your student status is expiring',
      contentType: 'message',
      eventCategory: 'reverification',
      placement: 'reverify-banner',
      shoppable: 'non-shoppable',
      position: undefined, // it's a message, not a place for content
    },
  }),
};
