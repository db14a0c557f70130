import {
  List,
  SectionBackground,
  type SectionBackgroundProps,
  Text,
  applyAlternatingBackgroundProps,
} from '@/design-system';

type Sample = { name: string; backgroundProps?: SectionBackgroundProps; plainBackground?: boolean };

const arcs: Sample[] = [
  {
    name: 'leading arc',
    backgroundProps: {
      backgroundColor: '#718FF4',
      leadingArcBackgroundColor: '#718FF4',
      needsBottomSpacingForNextArc: true,
    },
  },
  {
    name: 'leading arc, inverted',
    backgroundProps: {
      backgroundColor: 'mint_green_300',
      leadingArcBackgroundColor: 'neon_pink_400',
      invertTopArc: true,
      trailingArcBackgroundColor: 'honey_yellow_300',
    },
  },
  {
    name: 'content over the arcs',
    backgroundProps: {
      backgroundColor: 'honey_yellow_300',
      trailingArcBackgroundColor: 'background_default',
      overlapArcBands: true,
    },
  },
];

const plain: Sample[] = applyAlternatingBackgroundProps([
  { name: 'first' },
  { name: 'second' },
  { name: 'third, own colour', backgroundProps: { backgroundColor: 'brand_spring_green' } },
  { name: 'plain', plainBackground: true },
  { name: 'fifth' },
]);

/** Long enough to scroll: the arcs must lie over the section above in recycled rows too. */
const sections = Array.from({ length: 8 }, (_, round) =>
  [...plain, ...arcs].map((section) => ({ ...section, name: `${round + 1} ${section.name}` })),
).flat();

export default function SectionBackgrounds() {
  return (
    <List
      data={sections}
      keyExtractor={({ name }) => name}
      renderItem={({ item }) => (
        <SectionBackground {...item.backgroundProps} testID={item.name}>
          <Text variant="headline" paddingVertical="s8">
            {item.name}
          </Text>
        </SectionBackground>
      )}
    />
  );
}
