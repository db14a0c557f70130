import type { SectionBackgroundProps } from './SectionBackground';

type Section = {
  backgroundProps?: SectionBackgroundProps;
  /** Asks for the default background, and never for an arc below. */
  plainBackground?: boolean;
};

const colorAt = (position: number) => (position % 2 === 0 ? 'background_secondary' : 'background_default');

/**
 * Gives the sections of a screen their colours in turn, each with an arc in the colour of the next one. What a section
 * sets itself wins. Changes the sections in place: hand it copies of what others hold too.
 */
export function applyAlternatingBackgroundProps<Item extends Section>(sections: Item[]): Item[] {
  sections.forEach((section, position) => {
    const isLast = position === sections.length - 1;
    section.backgroundProps = section.plainBackground
      ? { backgroundColor: 'background_default', ...section.backgroundProps, trailingArcBackgroundColor: undefined }
      : {
          backgroundColor: colorAt(position),
          trailingArcBackgroundColor: isLast ? undefined : colorAt(position + 1),
          ...section.backgroundProps,
        };
  });
  return sections;
}
