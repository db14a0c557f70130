import { Box, Text, theme } from '@/design-system';
import { Icons } from '@/design-system/icons';

import type { BenefitKeyTerm } from './keyTerms';

const { success, brand_honey_yellow } = theme.colors;

/** One key term of a benefit. */
export function ConditionLabel({ label, type }: BenefitKeyTerm) {
  return (
    <Box flexDirection="row" gap="s2">
      {type === 'positive' ? (
        <Icons.TickIcon color={success} width={20} height={20} />
      ) : (
        <Icons.ExclamationIcon color={brand_honey_yellow} width={20} height={20} />
      )}
      <Text variant="body" color="secondary" flex={1}>
        {label}
      </Text>
    </Box>
  );
}
