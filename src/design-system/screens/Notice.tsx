import type { ReactElement, ReactNode } from 'react';

import { useAnnouncement } from '../access';
import { Text } from '../text';
import { Box, type BoxProps } from '../theme';

export type NoticeProps = Pick<BoxProps, 'testID'> & {
  icon?: ReactElement;
  title?: string;
  /** The page has no other. */
  isPageTitle?: boolean;
  text?: string;
  /** False for an empty section: a page that has more to show doesn't talk by itself. */
  isAnnounced?: boolean;
  /** The way on, unless it stands above. */
  children?: ReactNode;
};

/** Stands where there is nothing to show. */
export function Notice({ icon, title, isPageTitle, text, isAnnounced = true, children, testID }: NoticeProps) {
  useAnnouncement(isAnnounced ? [title, text].filter(Boolean).join(' ') : undefined);
  return (
    <Box testID={testID} alignItems="center" gap="s2" paddingHorizontal="s6" paddingVertical="s13">
      {icon}
      {title !== undefined && (
        <Text variant="headline" textAlign="center" accessibilityRole={isPageTitle ? 'header' : undefined}>
          {title}
        </Text>
      )}
      {text !== undefined && (
        <Text variant="body" textAlign="center">
          {text}
        </Text>
      )}
      {children && (
        <Box alignItems="center" gap="s2" marginTop="s4">
          {children}
        </Box>
      )}
    </Box>
  );
}
