import type { StyleProp, ViewStyle } from 'react-native';

import { type IconProps, Icons } from '../icons';
import { theme } from '../theme';
import { Button } from './Button';

const { colors, spacing } = theme;

export type CheckboxProps = {
  checked?: boolean;
  /** Called on a press; the caller decides what that changes. */
  setChecked: () => void;
  accessibilityLabel?: string;
  style?: StyleProp<ViewStyle>;
  checkMarkStyle?: IconProps;
};

export function Checkbox({ checked = false, setChecked, accessibilityLabel, style, checkMarkStyle }: CheckboxProps) {
  return (
    <Button
      testID="checkbox"
      accessibilityRole="checkbox"
      accessibilityState={{ checked }}
      accessibilityLabel={accessibilityLabel}
      throttleWait={0}
      hitSlop={12}
      onPress={() => setChecked()}
      alignItems="center"
      justifyContent="center"
      width={spacing.s6}
      height={spacing.s6}
      borderWidth={spacing.s0_5}
      borderColor="black"
      borderRadius={spacing.s1}
      style={style}
    >
      {checked && <Icons.CheckIcon width={14} height={10} color={colors.success} {...checkMarkStyle} />}
    </Button>
  );
}
