import type { ReactNode } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';

import { type IconProps, Icons } from '../icons';
import { Box, theme } from '../theme';
import { Button, type ButtonProps } from './Button';

const { colors, spacing } = theme;

export type CheckboxProps = Omit<ButtonProps, 'onPress' | 'style'> & {
  checked?: boolean;
  /** Called on a press; the caller decides what that changes. */
  setChecked: () => void;
  /** What stands beside the box and is pressed with it. */
  children?: ReactNode;
  /** Of the box. */
  style?: StyleProp<ViewStyle>;
  checkMarkStyle?: IconProps;
};

export const Checkbox = ({ checked = false, setChecked, children, style, checkMarkStyle, ...row }: CheckboxProps) => (
  <Button
    testID="checkbox"
    accessibilityRole="checkbox"
    accessibilityState={{ checked }}
    throttleWait={0}
    hitSlop={children ? undefined : 12}
    onPress={() => setChecked()}
    flexDirection="row"
    alignItems="center"
    gap="s3"
    {...row}
  >
    <Box
      alignItems="center"
      justifyContent="center"
      width={spacing.s6}
      height={spacing.s6}
      borderWidth={spacing.s0_5}
      borderColor="black"
      borderRadius={spacing.s1}
      style={style}
    >
      {checked && <Icons.CheckIcon width={14} height={10} color={colors.brand_forest_green} {...checkMarkStyle} />}
    </Box>
    {children}
  </Button>
);
