import type { SvgProps } from 'react-native-svg';

/** Screen readers stop only at an icon that has a name. */
export const accessOf = (props: SvgProps): SvgProps =>
  props.accessibilityLabel ? { accessible: true, accessibilityRole: 'image', ...props } : props;
