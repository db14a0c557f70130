import { useWindowDimensions } from 'react-native';
import Animated from 'react-native-reanimated';
import { Path, type PathProps, Svg, type SvgProps } from 'react-native-svg';

import { silent } from '../access';
import { isThemeColor, theme, useResponsive } from '../theme';
import { arcPath, invertedArcPath } from './arcPaths';

/** Height of the band in which two section colours meet. */
export const ARC_HEIGHT = 20;

const FLAT = 0.25;
const DEEP = 0.75;

type DrawingProps = Omit<SvgProps, 'fill' | 'width' | 'height' | 'children'> & {
  /** A theme colour's name, or a colour. */
  fill?: string;
  width?: number;
  height?: number;
};

const resolve = (fill: string) => (isThemeColor(fill, theme.colors) ? theme.colors[fill] : fill);

export type ArcProps = DrawingProps & { invert?: boolean };

export function Arc({ fill = 'background_secondary', height = ARC_HEIGHT, width, invert = false, ...root }: ArcProps) {
  const { width: windowWidth } = useWindowDimensions();
  const curvature = useResponsive().isGtTablet ? FLAT : DEEP;
  const path = (invert ? invertedArcPath : arcPath)(width ?? windowWidth, height, curvature);
  return (
    <Svg {...silent} width={width ?? windowWidth} height={height} {...root}>
      <Path testID="arc-path" d={path} fill={resolve(fill)} fillRule="evenodd" />
    </Svg>
  );
}

const AnimatedPath = Animated.createAnimatedComponent(Path);

export type AnimatedArcProps = DrawingProps & { animatedProps?: Partial<PathProps> };

export function AnimatedArc({
  fill = 'background_secondary',
  height = 24,
  width,
  animatedProps,
  ...root
}: AnimatedArcProps) {
  const { width: windowWidth } = useWindowDimensions();
  const curvature = useResponsive().isTablet ? FLAT : DEEP;
  const path = arcPath(width ?? windowWidth, height, curvature);
  return (
    <Svg {...silent} width={width ?? windowWidth} height={height} {...root}>
      <AnimatedPath testID="arc-line" d={path} fill={resolve(fill)} animatedProps={animatedProps} />
    </Svg>
  );
}

/** Half a lens that bulges to the left. */
export function VerticalArc({ fill = 'background_secondary', width = 5, height = 64, ...root }: DrawingProps) {
  const curves = `C${width} ${height} 0 ${0.78 * height} 0 ${height / 2}C0 ${0.22 * height} ${width} 0 ${width} 0`;
  return (
    <Svg {...silent} width={width} height={height} {...root}>
      <Path testID="arc-path" d={`M${width} 0V${height}${curves}Z`} fill={resolve(fill)} />
    </Svg>
  );
}
