import type { PropsWithChildren } from 'react';

import { ARC_HEIGHT, Box, SectionBackground } from '@/design-system';

import { type HomeSection, kindOf } from './layout/homeSections';

/**
 * Each section draws the arc above itself, over the end of the one before, and leaves as much room for the next. One
 * that has nothing to show leaves no trace: there is no gap to a missing content, and the next arc covers its own.
 */
export function HomeRow({ section, index, children }: PropsWithChildren<{ section: HomeSection; index: number }>) {
  const { type, backgroundProps: { backgroundColor } = {} } = section;
  return (
    <SectionBackground
      testID={`home-section-${type}-${index}`}
      backgroundColor={backgroundColor}
      leadingArcBackgroundColor={index > 0 ? backgroundColor : undefined}
      constrainContentMaxWidth={!kindOf(section).isEdgeToEdge}
    >
      <Box style={{ gap: ARC_HEIGHT }}>
        {children}
        <Box />
      </Box>
    </SectionBackground>
  );
}
