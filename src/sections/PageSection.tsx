import type { Href } from 'expo-router';

import type { RowFlag } from '@/design-system';

import { type TrackImpression, reportingAt } from './reports';
import type { AnySectionKind, ScreenSection } from './section';

interface PageSectionProps {
  kind: AnySectionKind;
  section: ScreenSection;
  /** Place of the section on the page. */
  index: number;
  isVisible: RowFlag;
  trackImpression: TrackImpression;
  onOpen: (href: Href) => void;
}

/** One section of a page, with its reports. */
export function PageSection({ kind, section, index, isVisible, trackImpression, onOpen }: PageSectionProps) {
  const { Section, reports } = kind;
  return (
    <Section
      {...(section.props as object)}
      {...(reports && reportingAt(index, trackImpression, reports(section)))}
      isVisible={isVisible}
      backgroundColor={section.backgroundProps?.backgroundColor}
      onOpen={onOpen}
    />
  );
}
