import type { ComponentProps } from 'react';

import { SectionBackground } from '@/design-system';
import { BloomreachContentBlock as ContentBlock } from '@/reporting';

/** The marketing platform's content as a section of a screen. Without content it has no height. */
export const BloomreachContentBlock = (props: ComponentProps<typeof ContentBlock>) => (
  <SectionBackground backgroundColor="background_default">
    <ContentBlock {...props} />
  </SectionBackground>
);
