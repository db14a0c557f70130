import { screen } from '@testing-library/react-native';

const TARGETS = ['button', 'link', 'checkbox', 'switch', 'tab'];

/** What is announced as something to press, but hears neither a screen reader nor a keyboard. */
export const findDeadTargets = () =>
  screen.UNSAFE_root.findAll(
    ({ type, props }) => typeof type === 'string' && TARGETS.includes(props.role ?? props.accessibilityRole),
  )
    .filter(({ props }) => !props.accessibilityState?.disabled)
    .filter(({ props }) => !props.onClick && !props.onChange && !props.onPress)
    .map(({ props }) => String(props.accessibilityLabel ?? props.testID));
