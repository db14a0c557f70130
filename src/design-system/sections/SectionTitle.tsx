import type { ReactElement, ReactNode } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';

import { Button } from '../controls';
import { Icons } from '../icons';
import { Text } from '../text';
import { Box, theme, useHasLargeLetters } from '../theme';
import { useIsOnDarkBackground } from './SectionBackground';

export type SectionTitleProps = {
  /** May hold `b`, `strong`, `u` and `s`. */
  title: string;
  icon?: ReactElement | null;
  actionTitle?: string;
  onPressAction?: () => void;
  testID?: string;
};

export function SectionTitle({ title, icon, actionTitle, onPressAction, testID = 'section-title' }: SectionTitleProps) {
  const hasLargeLetters = useHasLargeLetters();
  const isOnDark = useIsOnDarkBackground();
  const actionColor = isOnDark ? 'white' : 'black';
  return (
    <Box
      flexDirection="row"
      // A long title in large letters takes the line for itself.
      flexWrap={hasLargeLetters ? 'wrap' : 'nowrap'}
      alignItems="center"
      justifyContent="space-between"
      gap="s2"
      testID={testID}
    >
      <Box
        flexGrow={1}
        flexShrink={1}
        flexBasis={hasLargeLetters ? 'auto' : 0}
        flexDirection="row"
        alignItems="center"
        gap="s2"
      >
        {icon}
        <Text
          renderTags
          variant="headline"
          fontSize={18}
          lineHeight={22}
          color={isOnDark ? 'white' : 'secondary'}
          flexShrink={1}
          accessibilityRole="header"
        >
          {title}
        </Text>
      </Box>
      {actionTitle && onPressAction && (
        <Button onPress={onPressAction} hitSlop={12}>
          <Box flexDirection="row" alignItems="center" gap="s2">
            <Text variant="body_semibold" color={actionColor}>
              {actionTitle}
            </Text>
            <Icons.ChevronRightIcon width={16} height={16} color={theme.colors[actionColor]} />
          </Box>
        </Button>
      )}
    </Box>
  );
}

/** The coloured square behind a title's icon. */
export function SectionTitleIconContainer({ children, style }: { children: ReactNode; style?: StyleProp<ViewStyle> }) {
  return (
    <Box padding="s2" borderRadius={8} style={style}>
      {children}
    </Box>
  );
}
