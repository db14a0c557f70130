import { Box, useAnnouncement } from '@/design-system';

import type { BenefitAccessView } from '../access/accessView';
import { AccessTextLine, useAccessText } from './AccessTextLine';

interface Props {
  access: Extract<BenefitAccessView, { type: 'expired' }>;
  host: string;
}

export function BenefitExpired({ access: { terms }, host }: Props) {
  useAnnouncement(useAccessText(terms.actionAdditionalInfo, host));
  return (
    <Box testID="benefit-expired" gap="s2">
      <AccessTextLine text={terms.actionAdditionalInfo} host={host} variant="body_semibold" color="grey_main" />
      <AccessTextLine text={terms.actionsInstructions} host={host} variant="body" color="grey_main" />
    </Box>
  );
}
