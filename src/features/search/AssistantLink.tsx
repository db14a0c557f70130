import { Box, Button, Text, theme, useHasLargeLetters } from '@/design-system';
import { Icons } from '@/design-system/icons';

/** For those who would rather ask than search. */
export function AssistantLink({ onPress }: { onPress: () => void }) {
  const hasLargeLetters = useHasLargeLetters();
  return (
    <Button onPress={onPress} backgroundColor="background_secondary">
      <Box
        variant="constrainMaxWidth"
        flexDirection="row"
        flexWrap={hasLargeLetters ? 'wrap' : 'nowrap'}
        alignItems="center"
        gap="s4"
        paddingVertical="s3"
      >
        <Box flexGrow={1} flexShrink={1} flexBasis={hasLargeLetters ? 'auto' : 0}>
          <Text variant="body" fontSize={14}>
            Conversational Search
          </Text>
          <Text variant="body_small" color="slate_grey">
            Ask Quorvex AI to help find what you need
          </Text>
        </Box>
        <Box flexDirection="row" alignItems="center" gap="s1">
          <Text variant="body_semibold">Open</Text>
          <Icons.Action width={12} height={12} color={theme.colors.black} />
        </Box>
      </Box>
    </Button>
  );
}
