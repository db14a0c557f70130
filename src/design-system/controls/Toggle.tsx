import { Switch, type SwitchProps } from 'react-native';

import { theme } from '../theme';

const { silver_main: off, success: on, white } = theme.colors;

// The browser's switch has a property of its own for the thumb of one that is on.
const browserThumb = { activeThumbColor: white };

export type ToggleProps = Omit<SwitchProps, 'trackColor' | 'thumbColor'>;

export function Toggle(props: ToggleProps) {
  return <Switch trackColor={{ false: off, true: on }} thumbColor={white} {...browserThumb} {...props} />;
}
