import type { ReactElement } from 'react';
import type { AccessibilityProps, ColorValue, ViewProps } from 'react-native';
import { Path } from 'react-native-svg';

import { useIsMirrored } from '../root';
import { Drawing } from './Drawing';

export type IconProps = AccessibilityProps &
  Pick<ViewProps, 'style' | 'testID'> & {
    /** A colour value, not a theme name. */
    color?: ColorValue;
    width?: number;
    height?: number;
  };

export type Icon = (props: IconProps) => ReactElement;

type Artwork = {
  /** A path drawn with the pen that all icons share. */
  line?: string;
  /** A path filled with the icon's colour. A shape inside a shape cuts a hole. */
  solid?: string;
  /** The size of the drawing's grid, which is also the icon's own size: 24 by 24 unless the drawing needs another. */
  width?: number;
  height?: number;
  /** Only for a drawing whose grid isn't its size. */
  viewBox?: string;
  color?: ColorValue;
  /** Points back or on, and so the other way where texts run from right to left. */
  isArrow?: boolean;
};

const mirrored = { transform: [{ scaleX: -1 }] };

export const pen = { fill: 'none', strokeWidth: 1.75, strokeLinecap: 'round', strokeLinejoin: 'round' } as const;

export function createIcon(artwork: Artwork): Icon {
  const { line, solid, width: ownWidth = 24, height: ownHeight = 24, color: ownColor = 'black' } = artwork;
  const viewBox = artwork.viewBox ?? `0 0 ${ownWidth} ${ownHeight}`;

  return function DrawnIcon({ color = ownColor, width = ownWidth, height = ownHeight, style, ...props }) {
    const isMirrored = useIsMirrored() && artwork.isArrow;
    return (
      <Drawing
        viewBox={viewBox}
        width={width}
        height={height}
        color={color}
        style={[isMirrored && mirrored, style]}
        {...props}
      >
        {solid && <Path d={solid} fill="currentColor" fillRule="evenodd" />}
        {line && <Path d={line} stroke="currentColor" {...pen} />}
      </Drawing>
    );
  };
}

/** A full circle, as part of a path. */
export const circle = (x: number, y: number, radius: number) =>
  `M${x - radius} ${y}a${radius} ${radius} 0 1 0 ${2 * radius} 0a${radius} ${radius} 0 1 0 ${-2 * radius} 0z`;
