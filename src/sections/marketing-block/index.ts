import { z } from 'zod';

import { forms } from '@/data';

import { type SectionKind, readBlock } from '../section';
import { BloomreachContentBlock, type ContentBlockProps } from './BloomreachContentBlock';

export { BloomreachContentBlock };

export const marketingBlock: SectionKind<ContentBlockProps> = {
  blocks: [
    readBlock(forms.blockWithoutId('bloomreach-content-block', { text: z.string() }), ({ text }) => ({
      props: { placeholderId: text },
      plainBackground: true,
    })),
  ],
  Section: BloomreachContentBlock,
};
