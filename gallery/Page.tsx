import type { PropsWithChildren } from 'react';
import { ScrollView } from 'react-native';

import { Box, Text } from '@/design-system';

/** A page of samples that scrolls. Lists and sheets bring their own scrolling and go without it. */
export function Page({ children }: PropsWithChildren) {
  return (
    <ScrollView>
      <Box variant="constrainMaxWidth" paddingVertical="s4" gap="s6">
        {children}
      </Box>
    </ScrollView>
  );
}

/** One state of a piece, with its name above it. */
export function Sample({ name, children }: PropsWithChildren<{ name: string }>) {
  return (
    <Box gap="s2" testID={name}>
      <Text variant="body_small" color="grey_main">
        {name}
      </Text>
      {children}
    </Box>
  );
}
