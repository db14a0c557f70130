import { Box, Button, Text } from '@/design-system';

import type { JourneyBlock, JourneyButtonAction } from '../document/journeyDocument';

export type ButtonBlockProps = Omit<Extract<JourneyBlock, { blockType: 'button' }>, 'blockType'> & {
  handleButtonAction: (action: JourneyButtonAction) => void;
};

export function ButtonBlock({ text, action, variant, accessibilityLabel, handleButtonAction }: ButtonBlockProps) {
  const name = accessibilityLabel ?? undefined;
  return (
    <Box paddingHorizontal="s4">
      <Button
        testID={`button-${action}`}
        variant={variant === 'default' ? 'defaults' : variant}
        alignItems="center"
        justifyContent="center"
        minHeight={48}
        accessibilityLabel={name}
        accessibilityHint={name}
        onPress={() => handleButtonAction(action)}
        {...(variant === 'primary' && { backgroundColor: 'black' })}
      >
        <Text variant="body_semibold" color={variant === 'text' ? 'black' : 'white'}>
          {text}
        </Text>
      </Button>
    </Box>
  );
}
