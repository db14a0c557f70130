import { Suspense, useState } from 'react';

import { Box, Text } from '@/design-system';
import { onCanvas } from '@/platform/canvas';

import type { TextRun } from '../document/journeyDocument';
import { FONT_SIZE } from './fontSize';

const DrawnHeading = onCanvas(async () => (await import('./drawing')).loadDrawnHeading());

/** In the brand's heavy letters, with a band of light behind the marked words. */
export function Heading({ text }: { text: TextRun[] }) {
  const [width, setWidth] = useState(0);
  const words = text.map((run) => run.text).join('');
  const plain = (
    <Text variant="heavy" fontSize={FONT_SIZE} lineHeight={FONT_SIZE} color="black" allowFontScaling={false}>
      {words}
    </Text>
  );
  return (
    <Box
      testID="heading"
      accessible
      accessibilityRole="header"
      accessibilityLabel={words}
      onLayout={({ nativeEvent }) => setWidth(Math.trunc(nativeEvent.layout.width))}
    >
      <Suspense fallback={plain}>{width > 0 ? <DrawnHeading text={text} width={width} /> : plain}</Suspense>
    </Box>
  );
}
