import { type PropsWithChildren, createContext, use } from 'react';

import { Box, isColorLight, isThemeColor, theme } from '../theme';
import { ARC_HEIGHT, Arc } from './Arc';

/** Colours are theme names, or "#" and six hexadecimal digits. */
export type SectionBackgroundProps = {
  backgroundColor?: string;
  /** Draws an arc over the end of what lies above. */
  leadingArcBackgroundColor?: string;
  /** Ends the section with an arc in the colour of the next one. */
  trailingArcBackgroundColor?: string;
  invertTopArc?: boolean;
  invertBottomArc?: boolean;
  /** Lets the content reach into the arcs. */
  overlapArcBands?: boolean;
  /** Leaves room for the leading arc of the next section. */
  needsBottomSpacingForNextArc?: boolean;
  constrainContentMaxWidth?: boolean;
  testID?: string;
};

const DarkBackground = createContext(false);

/** Editors pick any colour: on a dark one, letters in the usual colours couldn't be read. */
export const useIsOnDarkBackground = () => use(DarkBackground);

/** Tells what stands on this colour whether it's dark. Without one, what lies behind shows through. */
export function OnBackground({ color, children }: PropsWithChildren<{ color: string | undefined }>) {
  const isDarkBehind = useIsOnDarkBackground();
  const isLight = isColorLight(color);
  return <DarkBackground value={isLight === null ? isDarkBehind : !isLight}>{children}</DarkBackground>;
}

function bandColor(color: string | undefined) {
  if (color?.startsWith('#')) return color;
  return isThemeColor(color, theme.colors) ? theme.colors[color] : undefined;
}

export function SectionBackground({
  backgroundColor,
  leadingArcBackgroundColor,
  trailingArcBackgroundColor,
  invertTopArc = false,
  invertBottomArc = false,
  overlapArcBands = false,
  needsBottomSpacingForNextArc = false,
  constrainContentMaxWidth = true,
  testID,
  children,
}: PropsWithChildren<SectionBackgroundProps>) {
  const isUnderLeadingArc = overlapArcBands && Boolean(leadingArcBackgroundColor);
  const isOverTrailingArc = overlapArcBands && Boolean(trailingArcBackgroundColor);
  const color = bandColor(backgroundColor);
  const roomForNextArc = needsBottomSpacingForNextArc ? theme.spacing.s8 : 0;

  return (
    <Box testID={testID} style={{ backgroundColor: color }}>
      {leadingArcBackgroundColor && (
        <Box zIndex={2} style={{ marginTop: -ARC_HEIGHT }}>
          <Arc testID="section-background-leading-arc" fill={leadingArcBackgroundColor} invert={invertTopArc} />
        </Box>
      )}
      <Box
        testID="section-background-content-wrapper"
        zIndex={1}
        variant={constrainContentMaxWidth ? 'constrainMaxWidth' : undefined}
        style={{
          marginTop: isUnderLeadingArc ? -ARC_HEIGHT : 0,
          marginBottom: isOverTrailingArc ? -ARC_HEIGHT : roomForNextArc,
        }}
      >
        <OnBackground color={color}>{children}</OnBackground>
      </Box>
      {trailingArcBackgroundColor && (
        <Arc testID="section-background-trailing-arc" fill={trailingArcBackgroundColor} invert={invertBottomArc} />
      )}
    </Box>
  );
}
