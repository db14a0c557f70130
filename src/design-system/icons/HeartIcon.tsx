import type { ColorValue } from 'react-native';
import { Path } from 'react-native-svg';

import { type IconProps, pen } from './createIcon';
import { Drawing } from './Drawing';

type HeartIconProps = IconProps & { fill?: ColorValue };

/** The one icon with two colours: `color` draws its outline, `fill` its inside. */
export function HeartIcon({
  color = 'black',
  fill = 'transparent',
  width = 23,
  height = 21,
  ...props
}: HeartIconProps) {
  return (
    <Drawing viewBox="0 0 23 21" width={width} height={height} color={color} {...props}>
      <Path
        d="M11.5 19.9C4.5 15.4 1.1 11.7 1.1 7.2c0-3.5 2.7-6.1 5.9-6.1 1.9 0 3.5.9 4.5 2.4 1-1.5 2.6-2.4 4.5-2.4 3.2 0 5.9 2.6 5.9 6.1 0 4.5-3.4 8.2-10.4 12.7z"
        stroke="currentColor"
        {...pen}
        fill={fill}
      />
    </Drawing>
  );
}
