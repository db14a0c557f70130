import { Box } from '@/design-system';

import type { BenefitAccessView } from '../access/accessView';
import { AccessTextLine } from './AccessTextLine';

interface Props {
  access: Extract<BenefitAccessView, { type: 'expired' }>;
  host: string;
}

export function BenefitExpired({ access: { terms }, host }: Props) {
  return (
    <Box testID="benefit-expired" gap="s2">
      <AccessTextLine text={terms.actionAdditionalInfo} host={host} variant="body_semibold" color="grey_main" />
      <AccessTextLine text={terms.actionsInstructions} host={host} variant="body" color="grey_main" />
    </Box>
  );
}
