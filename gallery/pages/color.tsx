import { Box, Text, theme } from '@/design-system';

import { Page } from '../Page';

export default function Colors() {
  return (
    <Page>
      <Box flexDirection="row" flexWrap="wrap" gap="s2">
        {Object.entries(theme.colors).map(([name, value]) => (
          <Box key={name} width={112} gap="s1">
            <Box
              height={40}
              borderRadius={8}
              borderWidth={1}
              borderColor="silver_light"
              style={{ backgroundColor: value }}
            />
            <Text variant="body_small" fontSize={10}>
              {name}
            </Text>
          </Box>
        ))}
      </Box>
    </Page>
  );
}
