import { useState } from 'react';
import { StyleSheet, View, useWindowDimensions } from 'react-native';

import { Box, Image, Text, theme } from '@/design-system';

import type { AccessCode } from '../access/accessView';
import { AnimatedBackground } from './AnimatedBackground';

const CodeText = ({ code }: { code: string }) => (
  <Text testID="benefit-code" variant="headline" fontSize={32} lineHeight={34} textAlign="center">
    {code.toUpperCase()}
  </Text>
);

/** A till can take the code by hand, too, while its picture is on its way or can't be had. */
function CodePicture({ value, text = '' }: AccessCode) {
  const { width } = useWindowDimensions();
  const [loaded, setLoaded] = useState<string>();
  return (
    // With inverted colours a till couldn't read it.
    <View testID="benefit-action-image" accessibilityIgnoresInvertColors>
      {loaded !== value && (
        <Box style={StyleSheet.absoluteFill} justifyContent="center">
          <CodeText code={text} />
        </Box>
      )}
      <Image
        source={{ uri: value }}
        contentFit="contain"
        accessibilityLabel={text}
        style={{ width: width - theme.spacing.s8, maxWidth: '100%', height: 126 }}
        onLoad={() => setLoaded(value)}
      />
    </View>
  );
}

/** A code for the till, between two bands. */
export const CodeToShow = (code: AccessCode) => (
  <Box>
    <AnimatedBackground />
    <Box alignItems="center" paddingVertical="s4" backgroundColor="white">
      {code.type === 'text' ? <CodeText code={code.value} /> : <CodePicture {...code} />}
    </Box>
    <AnimatedBackground />
  </Box>
);
