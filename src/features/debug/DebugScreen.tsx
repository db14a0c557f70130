import { useRef } from 'react';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import {
  Box,
  List,
  type ListHandle,
  SectionBackground,
  type SectionBackgroundProps,
  applyAlternatingBackgroundProps,
} from '@/design-system';

import { DEBUG_SECTIONS } from './debugSections';
import { NavigationSection } from './NavigationSection';

type Row = (typeof DEBUG_SECTIONS)[number] & { backgroundProps?: SectionBackgroundProps };

const ROWS = applyAlternatingBackgroundProps<Row>(DEBUG_SECTIONS.map((section) => ({ ...section })));
const LABELS = DEBUG_SECTIONS.map(({ label }) => label);

/** Sections that come to their full height only when they are reached would push away the one that a label leads to. */
const WHOLE_PAGE = 20_000;

/** What the app holds and does on this device, for staff to look at and to change. */
export function DebugScreen() {
  const list = useRef<ListHandle<Row>>(null);
  const { bottom } = useSafeAreaInsets();
  return (
    <Box flex={1} backgroundColor="background_secondary">
      <NavigationSection
        labels={LABELS}
        onPress={(index) => void list.current?.scrollToIndex({ index, animated: true })}
      />
      <Box flex={1}>
        <List
          ref={list}
          data={ROWS}
          drawDistance={WHOLE_PAGE}
          keyExtractor={(_, index) => `section-${index}`}
          getItemType={({ label }) => label}
          renderItem={({ item }) => (
            <SectionBackground {...item.backgroundProps}>
              <Box gap="s2" paddingVertical="s4">
                {item.component}
              </Box>
            </SectionBackground>
          )}
          ListFooterComponent={
            <SectionBackground {...ROWS.at(-1)?.backgroundProps}>
              <Box height={bottom} />
            </SectionBackground>
          }
        />
      </Box>
    </Box>
  );
}
