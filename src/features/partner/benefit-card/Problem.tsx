import { Box } from '@/design-system';

import type { AccessTexts } from '../access/accessView';
import { AccessTextLine } from './AccessTextLine';

/** The usual red of errors is too light to be read on white by everyone. */
const COLOR = 'neon_pink_600';

/** Says what went wrong. */
export function Problem({ terms, host }: { terms: AccessTexts; host: string }) {
  return (
    <Box gap="s1">
      <AccessTextLine text={terms.actionAdditionalInfo} host={host} variant="error_semibold" color={COLOR} />
      <AccessTextLine text={terms.actionsInstructions} host={host} variant="error" color={COLOR} />
    </Box>
  );
}
