import type { PropsWithChildren, ReactNode } from 'react';

import { Box, Button, type ButtonProps, Text } from '@/design-system';

import { handleCopy } from './handleCopy';

export const DebugTitle = ({ children }: { children: string }) => (
  <Text variant="sub_title_medium" marginBottom="s5" accessibilityRole="header">
    {children}
  </Text>
);

/** Several rows or buttons under a heading of their own. */
export const DebugGroup = ({ heading, children }: PropsWithChildren<{ heading: string }>) => (
  <Box gap="s2" marginBottom="s4">
    <Text variant="body_semibold" accessibilityRole="header">
      {heading}
    </Text>
    {children}
  </Box>
);

interface DebugItemProps {
  label: string;
  value?: string | number | boolean;
  /** The value takes a line of its own. */
  longValue?: boolean;
  onPress?: () => void;
}

function textOf(value: DebugItemProps['value']) {
  if (typeof value === 'boolean') return value ? 'Yes' : 'No';
  return String(value ?? '') || '-';
}

export const DebugItem = ({ label, value, longValue = false, onPress }: DebugItemProps) => (
  <Button
    onPress={onPress}
    disabled={!onPress}
    flexDirection={longValue ? 'column' : 'row'}
    alignItems={longValue ? 'stretch' : 'center'}
    justifyContent="space-between"
    columnGap="s4"
    paddingVertical="s1"
  >
    <Text variant="body" flexShrink={0} maxWidth={longValue ? undefined : '80%'}>
      {label}
    </Text>
    <Text variant="body" flexShrink={1} textAlign="right" numberOfLines={1} adjustsFontSizeToFit>
      {textOf(value)}
    </Text>
  </Button>
);

/** A press copies the value. */
export const CopyItem = ({ value, ...item }: Omit<DebugItemProps, 'onPress'> & { value?: string }) => (
  <DebugItem {...item} value={value} onPress={() => handleCopy(value, `${item.label} copied to clipboard`)} />
);

export const SecondaryButton = ({ text, ...props }: Omit<ButtonProps, 'children'> & { text: ReactNode }) => (
  <Button variant="secondary" paddingHorizontal="s4" opacity={props.disabled ? 0.4 : 1} {...props}>
    {typeof text === 'string' ? (
      <Text variant="body_semibold" textAlign="center">
        {text}
      </Text>
    ) : (
      text
    )}
  </Button>
);
