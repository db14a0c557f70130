import { type PropsWithChildren, useState } from 'react';
import { View } from 'react-native';
import Animated, { useAnimatedStyle, useSharedValue, withTiming } from 'react-native-reanimated';

import { Box, Button, Text, theme } from '@/design-system';
import { Icons } from '@/design-system/icons';

const OPENING_MS = 200;

function CollapsibleSectionContent({ isExpanded, children }: PropsWithChildren<{ isExpanded: boolean }>) {
  const height = useSharedValue(0);
  const opening = useAnimatedStyle(() => ({
    height: withTiming(isExpanded ? height.value : 0, { duration: OPENING_MS }),
  }));
  return (
    <Animated.View
      style={[{ width: '100%', overflow: 'hidden' }, opening]}
      {...{ inert: !isExpanded }} // or the Tab key would get to its links
      aria-hidden={!isExpanded}
      importantForAccessibility={isExpanded ? 'auto' : 'no-hide-descendants'}
    >
      <View style={body} onLayout={({ nativeEvent }) => height.set(nativeEvent.layout.height)}>
        {children}
      </View>
    </Animated.View>
  );
}

/** Takes its natural height, however far the section is open. */
const body = { position: 'absolute', width: '100%', paddingStart: theme.spacing.s7 } as const;

/** A headline that opens what lies below it. */
export function CollapsibleSection({ title, children }: PropsWithChildren<{ title: string }>) {
  const [isExpanded, setIsExpanded] = useState(false);
  const Sign = isExpanded ? Icons.MinusIcon : Icons.PlusIcon;
  return (
    <Box paddingTop="s5" paddingBottom="s4" borderBottomWidth={1} style={{ borderBottomColor: '#ccc' }}>
      <Button
        throttleWait={0}
        accessibilityState={{ expanded: isExpanded }}
        onPress={() => setIsExpanded(!isExpanded)}
        flexDirection="row"
        alignItems="center"
        gap="s1"
        marginBottom="s2"
      >
        <Sign color={theme.colors.black} width={24} height={24} />
        <Text variant="body_large_semibold" flex={1}>
          {title}
        </Text>
      </Button>
      <CollapsibleSectionContent isExpanded={isExpanded}>{children}</CollapsibleSectionContent>
    </Box>
  );
}
