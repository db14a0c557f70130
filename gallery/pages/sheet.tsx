import { useRef } from 'react';

import { type BottomSheetHandleRef, BottomSheetModalComponent, Box, Button, Text } from '@/design-system';

import { Page } from '../Page';

const lines = Array.from({ length: 60 }, (_, index) => `Line ${index + 1}`);

export default function Sheets() {
  const short = useRef<BottomSheetHandleRef>(null);
  const long = useRef<BottomSheetHandleRef>(null);
  return (
    <Page>
      <Button variant="primary" onPress={() => short.current?.present()}>
        Open a short sheet
      </Button>
      <Button variant="primary" onPress={() => long.current?.present()}>
        Open a long sheet
      </Button>
      <BottomSheetModalComponent ref={short}>
        <Box padding="s4" gap="s4" testID="short-sheet">
          <Text variant="headline">As high as its content</Text>
          <Text variant="body">Drag it down, press beside it, or go back: it closes.</Text>
          <Button variant="secondary_filled" onPress={() => short.current?.dismiss()}>
            Close
          </Button>
        </Box>
      </BottomSheetModalComponent>
      <BottomSheetModalComponent ref={long} isScrollableContent>
        <Box padding="s4" gap="s2" testID="long-sheet">
          {lines.map((line) => (
            <Text key={line} variant="body">
              {line}
            </Text>
          ))}
        </Box>
      </BottomSheetModalComponent>
    </Page>
  );
}
