import type { Href } from 'expo-router';

import { ARC_HEIGHT, Box, type RowFlag, SectionBackground, type SectionBackgroundProps } from '@/design-system';

import { type TrackImpression, reportingAt } from './reports';
import type { AnySectionKind, ScreenSection } from './section';

interface PageSectionProps {
  kind: AnySectionKind;
  section: ScreenSection;
  background?: SectionBackgroundProps;
  /** The next section begins with one. */
  hasArcBelow: boolean;
  /** Place of the section on the page. */
  index: number;
  isVisible: RowFlag;
  trackImpression: TrackImpression;
  onOpen: (href: Href) => void;
  testID?: string;
}

/**
 * One section of a page, with its reports. Each draws the arc above itself, over the end of the one before, and leaves
 * as much room for the next. So one that has nothing to show leaves no trace: there is no gap to a missing content, and
 * the next arc covers its own.
 */
export function PageSection(props: PageSectionProps) {
  const { kind, section, background, hasArcBelow, index, isVisible, trackImpression, onOpen, testID } = props;
  const { Section, reports, isEdgeToEdge } = kind;
  const needsRoom = hasArcBelow && !background?.overlapArcBands;
  return (
    <SectionBackground {...background} testID={testID} constrainContentMaxWidth={!isEdgeToEdge}>
      <Box style={{ gap: needsRoom ? ARC_HEIGHT : 0 }}>
        <Section
          {...(section.props as object)}
          {...(reports && reportingAt(index, trackImpression, reports(section)))}
          isVisible={isVisible}
          backgroundColor={background?.backgroundColor}
          onOpen={onOpen}
        />
        <Box />
      </Box>
    </SectionBackground>
  );
}
