import { ScrollView } from 'react-native';

import { Box, Pill, useResponsiveScreenPadding } from '@/design-system';

/** Leads to the sections below by their labels. */
export function NavigationSection({ labels, onPress }: { labels: string[]; onPress: (index: number) => void }) {
  const screenPadding = useResponsiveScreenPadding();
  return (
    <Box>
      <ScrollView horizontal showsHorizontalScrollIndicator={false}>
        <Box flexDirection="row" gap="s2" paddingHorizontal={screenPadding} paddingTop="s1" paddingBottom="s2">
          {labels.map((label, index) => (
            <Pill key={label} testID={`navigation-item-${label}`} text={label} onPress={() => onPress(index)} />
          ))}
        </Box>
      </ScrollView>
    </Box>
  );
}
