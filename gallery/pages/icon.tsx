import { Box, Text } from '@/design-system';
import { Icons } from '@/design-system/icons';

import { Page, Sample } from '../Page';

const { ByCategory: _categories, ByRegion: _regions, ...named } = Icons;

export default function IconSheet() {
  return (
    <Page>
      <Sample name="icons">
        <Box flexDirection="row" flexWrap="wrap">
          {Object.entries(named).map(([name, Icon]) => (
            <Box key={name} width={116} height={96} alignItems="center" justifyContent="center" gap="s2">
              <Icon />
              <Text variant="body_small" fontSize={10} numberOfLines={1}>
                {name}
              </Text>
            </Box>
          ))}
        </Box>
      </Sample>
    </Page>
  );
}
