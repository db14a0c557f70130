import type { Href } from 'expo-router';
import { ScrollView } from 'react-native';

import { type CategoryMap, type CategoryRecord, useGetCategories } from '@/data';
import { Box, Pill, useTheme } from '@/design-system';
import { type Icon, Icons } from '@/design-system/icons';

import type { SectionHost } from '../section';
import { topLevelCategories } from './topLevelCategories';
import { zipperSplitSort } from './zipperSplitSort';

export type QuickLinkPill = {
  id: string;
  name: string;
  displayName: string;
  Icon?: Icon;
  destination: Href;
};

export type QuickLinksSectionProps = {
  /** Stand before the categories. */
  additionalPills?: QuickLinkPill[];
};

/** More than this many stand in two rows. */
const MOST_IN_ONE_ROW = 4;

const toPill = ({ id, name, displayName }: CategoryRecord): QuickLinkPill => ({
  id,
  name,
  displayName,
  Icon: Icons.ByCategory[name],
  destination: `/categories/${id}`,
});

const selectAsPillProps = (categories: CategoryMap) => topLevelCategories(categories).map(toPill);

export function QuickLinksSection({
  additionalPills = [],
  onPress,
  onOpen,
}: QuickLinksSectionProps & SectionHost<undefined, QuickLinkPill>) {
  const { colors } = useTheme();
  const { data: categoryPills = [] } = useGetCategories({ select: selectAsPillProps });
  const pills = [...additionalPills, ...categoryPills];
  const rows = zipperSplitSort(pills, pills.length > MOST_IN_ONE_ROW ? 2 : 1);

  function open(pill: QuickLinkPill) {
    onPress?.({ type: 'content', item: pill, index: pills.indexOf(pill) });
    onOpen(pill.destination);
  }

  return (
    <ScrollView horizontal showsHorizontalScrollIndicator={false}>
      <Box variant="constrainMaxWidth" alignItems="flex-start" gap="s2" paddingTop="s4" paddingBottom="s5">
        {rows.map((row, rowNumber) => (
          <Box key={rowNumber} flexDirection="row" gap="s2">
            {row.map((pill, place) => (
              <Pill
                key={place}
                text={pill.displayName}
                prefixIcon={pill.Icon && <pill.Icon color={colors.black} width={20} height={20} />}
                onPress={() => open(pill)}
              />
            ))}
          </Box>
        ))}
      </Box>
    </ScrollView>
  );
}
