import type { SvgProps } from 'react-native-svg';

import { silent } from '../access';

/** An icon without a name is decoration. A browser knows no hints. */
export const accessOf = ({ accessibilityHint: _, ...props }: SvgProps): SvgProps =>
  props.accessibilityLabel ? { role: 'img', ...props } : { ...silent, ...props };
