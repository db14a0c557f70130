import type { ReactElement } from 'react';

import { Text } from '../text';
import { Box } from '../theme';
import { Button } from './Button';

export type PillProps = {
  prefixIcon?: ReactElement | null;
  postIcon?: ReactElement | null;
  text: string;
  onPress?: (text: string) => void;
  testID?: string;
};

export function Pill({ prefixIcon, postIcon, text, onPress, testID }: PillProps) {
  return (
    <Button testID={testID} onPress={() => onPress?.(text)}>
      <Box
        flexDirection="row"
        alignItems="center"
        gap="s2"
        paddingVertical="s3"
        paddingHorizontal="s4"
        borderRadius={40}
        backgroundColor="primary"
      >
        {prefixIcon}
        <Text variant="body_medium" flexShrink={1}>
          {text}
        </Text>
        {postIcon}
      </Box>
    </Button>
  );
}
