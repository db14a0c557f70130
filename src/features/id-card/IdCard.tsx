import { Suspense, useState } from 'react';
import { useWindowDimensions } from 'react-native';

import { Box } from '@/design-system';
import { onCanvas } from '@/platform/canvas';
import { unrecorded } from '@/reporting';

import { ID_CARD_MAX_WIDTH, computeIdCardLayout } from './idCardLayout';
import { PlainIdCard } from './PlainIdCard';
import type { IdCardProps } from './useIdCardProps';

const DrawnIdCard = onCanvas(async () => (await import('./drawing')).loadDrawnIdCard());

/** The member's identity card, as wide as its parent has room for. */
export function IdCard(props: IdCardProps) {
  const window = useWindowDimensions();
  const [width, setWidth] = useState(0);
  const layout = computeIdCardLayout(width || window.width);
  return (
    <Box
      {...unrecorded}
      testID="id-card"
      width="100%"
      maxWidth={ID_CARD_MAX_WIDTH}
      minHeight={layout.canvas.height} // also before it's measured, or what stands below would jump
      alignSelf="center"
      alignItems="center"
      onLayout={({ nativeEvent }) => setWidth(nativeEvent.layout.width)}
    >
      {width > 0 && (
        <Suspense fallback={<PlainIdCard {...props} layout={layout} />}>
          <DrawnIdCard {...props} layout={layout} />
        </Suspense>
      )}
    </Box>
  );
}
