import type { Href } from 'expo-router';
import { ScrollView } from 'react-native';

import type { CategoryRecord } from '@/data';
import { Pill, theme, useResponsiveScreenPadding } from '@/design-system';
import type { SectionHost, SectionKind } from '@/sections';

const { spacing } = theme;

export type SubCategoryLink = Pick<CategoryRecord, 'id' | 'displayName'> & { destination: Href & string };

export type SubCategoryLinksSectionProps = { subCategories: SubCategoryLink[] };

function SubCategoryLinksSection({
  subCategories,
  onPress,
  onOpen,
}: SubCategoryLinksSectionProps & SectionHost<undefined, SubCategoryLink>) {
  const screenPadding = spacing[useResponsiveScreenPadding()];

  function open(item: SubCategoryLink, index: number) {
    onPress?.({ type: 'content', item, index });
    onOpen(item.destination);
  }

  return (
    <ScrollView
      horizontal
      showsHorizontalScrollIndicator={false}
      contentContainerStyle={{ gap: spacing.s2, paddingVertical: spacing.s6, paddingHorizontal: screenPadding }}
    >
      {subCategories.map((item, index) => (
        <Pill
          key={item.id}
          testID={`subcategory-pill-${item.id}`}
          text={item.displayName}
          onPress={() => open(item, index)}
        />
      ))}
    </ScrollView>
  );
}

const where = { contentType: 'quick-links-category', placement: 'top-screen', shoppable: 'non-shoppable' };

export const subCategoryLinks: SectionKind<SubCategoryLinksSectionProps, undefined, SubCategoryLink> = {
  blocks: [],
  Section: SubCategoryLinksSection,
  isEdgeToEdge: true,
  reports: () => ({
    sectionSeen: { ...where, contentName: '' },
    pressed: (press) =>
      press.type === 'content'
        ? { ...where, contentName: press.item.displayName, linkDestination: press.item.destination }
        : undefined,
  }),
};
