import type { ReactElement } from 'react';

import { Box, Text, type ThemeColorName, theme } from '@/design-system';
import { Icons } from '@/design-system/icons';

import { formatMessage } from './formatMessage';

/** How far the tail reaches up into its bubble. */
const OVERLAP = 20;

interface BubbleProps {
  side: 'flex-start' | 'flex-end';
  color: ThemeColorName;
  children: ReactElement;
}

const Bubble = ({ side, color, children }: BubbleProps) => (
  <Box width="100%" alignItems={side}>
    <Box maxWidth="80%" padding="s4" borderRadius={20} backgroundColor={color}>
      {children}
    </Box>
    <Icons.UserChatTooltip
      width={18}
      height={32}
      color={theme.colors[color]}
      style={{ marginTop: -OVERLAP, transform: [{ scaleX: side === 'flex-start' ? -1 : 1 }] }}
    />
  </Box>
);

export const AssistantBubble = ({ message }: { message: string }) => (
  <Bubble side="flex-start" color="silver_light">
    <Text>{formatMessage(message)}</Text>
  </Bubble>
);

export const UserBubble = ({ message }: { message: string }) => (
  <Bubble side="flex-end" color="honey_yellow_100">
    <Text variant="body_medium">{message}</Text>
  </Bubble>
);
