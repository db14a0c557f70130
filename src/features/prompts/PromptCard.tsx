import type { PropsWithChildren } from 'react';
import { useWindowDimensions } from 'react-native';

import { Arc, Box, Text, theme } from '@/design-system';
import { Icons } from '@/design-system/icons';

/** Titles are large already, and their longest words have to fit into the card. */
const largestScale = (windowWidth: number) => Math.min(1.3, windowWidth / 280);

interface Props {
  title: string;
  testID: string;
}

/** The card of all prompts: logo and title on white, the rest on the app's own background. */
export function PromptCard({ title, testID, children }: PropsWithChildren<Props>) {
  const { width } = useWindowDimensions();
  return (
    <Box width="100%" borderRadius={16} overflow="hidden" backgroundColor="background_secondary" testID={testID}>
      <Box alignItems="center" paddingTop="s8" backgroundColor="white">
        <Icons.QuorvexRoundLogo color={theme.colors.success} width={50} height={50} />
        <Text
          variant="heavy"
          fontSize={20}
          lineHeight={30}
          textAlign="center"
          marginTop="s3"
          marginHorizontal="s4"
          maxFontSizeMultiplier={largestScale(width)}
          accessibilityRole="header"
        >
          {title}
        </Text>
        <Arc fill="background_secondary" />
      </Box>
      {children}
    </Box>
  );
}
