import type { PropsWithChildren } from 'react';

import { ARC_HEIGHT, Box, SectionBackground } from '@/design-system';

import { type CampaignSection, kindOf } from './layout/campaignSections';

/**
 * Each section draws the arc above itself, over the end of the one before, and leaves as much room for the next. So one
 * that has nothing to show leaves no trace.
 */
export function CampaignRow({ section, children }: PropsWithChildren<{ section: CampaignSection }>) {
  const { trailingArcBackgroundColor, ...background } = section.backgroundProps ?? {};
  const hasArcBelow = Boolean(trailingArcBackgroundColor) && !background.overlapArcBands;
  return (
    <SectionBackground {...background} constrainContentMaxWidth={!kindOf(section).isEdgeToEdge}>
      <Box style={{ gap: hasArcBelow ? ARC_HEIGHT : 0 }}>
        {children}
        <Box />
      </Box>
    </SectionBackground>
  );
}
