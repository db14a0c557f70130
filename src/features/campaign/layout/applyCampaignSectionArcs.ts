import type { SectionBackgroundProps } from '@/design-system';

type Section = { type: string; backgroundProps?: SectionBackgroundProps };

/** Absent for a section that could have a colour, but has none. */
const colorOf = ({ backgroundProps }: Section) =>
  backgroundProps ? backgroundProps.backgroundColor : 'background_default';

const isFullBleed = (section: Section) => section.type === 'fullbleed-promo';

function leadingArc(section: Section, previous: Section | undefined) {
  if (!previous) return undefined;
  // A picture has no colour of its own: what lies above hangs down into it.
  if (isFullBleed(section)) return isFullBleed(previous) ? undefined : colorOf(previous);
  return colorOf(section);
}

/** Has each section begin with an arc over the end of the one before. */
export const applyCampaignSectionArcs = <Item extends Section>(sections: Item[]): Item[] =>
  sections.map((section, place) => ({
    ...section,
    backgroundProps: {
      backgroundColor: colorOf(section),
      leadingArcBackgroundColor: leadingArc(section, sections[place - 1]),
      ...(isFullBleed(section) && { overlapArcBands: true, invertTopArc: true }),
    },
  }));
