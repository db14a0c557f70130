import { Box, Text } from '@/design-system';
import { useAuthStore } from '@/member';
import { FormSheet } from '@/navigation';

import { defaultSwatch, useIdCustomisationStore } from '../colours/idCustomisationStore';
import { COLOR_SWATCHES } from '../colours/swatches';
import { Swatches } from './Swatches';

/** Staff pick the colours of their card, which changes behind the sheet at once. */
export function IdCustomisationModalScreen() {
  const isGraduate = useAuthStore((state) => state.userIsGraduate);
  const { setSwatch, ...swatch } = useIdCustomisationStore();
  return (
    <FormSheet height={0.4}>
      <Box padding="s6" gap="s4">
        <Text variant="body_large_semibold">Customise iD</Text>
        <Swatches
          colorSwatches={[defaultSwatch(isGraduate), ...COLOR_SWATCHES]}
          selectedSwatch={swatch}
          onSelect={setSwatch}
        />
      </Box>
    </FormSheet>
  );
}
