import { Svg, type SvgProps } from 'react-native-svg';

import { accessOf } from './accessOf';

/** What all icons are drawn on. A long text beside one must not make it smaller, as it would in a browser. */
export const Drawing = ({ style, ...props }: SvgProps) => (
  <Svg style={[{ flexShrink: 0 }, style]} {...accessOf(props)} />
);
