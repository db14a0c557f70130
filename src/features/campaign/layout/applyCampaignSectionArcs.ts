import type { SectionBackgroundProps } from '@/design-system';

type Section = { type: string; backgroundProps?: SectionBackgroundProps };

const WHITE = 'background_default';

/** Absent for a section that could have a colour, but has none. */
const colorOf = (section: Section | undefined) =>
  section?.backgroundProps ? section.backgroundProps.backgroundColor : WHITE;

const isFullBleed = (section: Section | undefined) => section?.type === 'fullbleed-promo';

function leadingArc(section: Section, previous: Section | undefined) {
  if (!previous) return undefined;
  // A picture has no colour of its own: what lies above hangs down into it.
  if (isFullBleed(section)) return isFullBleed(previous) ? undefined : colorOf(previous);
  return colorOf(section);
}

/** Has each section end in an arc in the colour of the next one. */
export const applyCampaignSectionArcs = <Item extends Section>(sections: Item[]): Item[] =>
  sections.map((section, place) => ({
    ...section,
    backgroundProps: {
      backgroundColor: colorOf(section),
      leadingArcBackgroundColor: leadingArc(section, sections[place - 1]),
      trailingArcBackgroundColor: place === sections.length - 1 ? undefined : colorOf(sections[place + 1]),
      ...(isFullBleed(section) && { overlapArcBands: true, invertTopArc: true }),
    },
  }));
