import { Box, Button, Text, theme } from '@/design-system';
import { type Icon, Icons } from '@/design-system/icons';
import { type TextKey, useTranslation } from '@/locales';

import type { BenefitAccessView, BenefitErrorActionType } from '../access/accessView';
import { AccessTextLine } from './AccessTextLine';

/** The usual red of errors is too light to be read on white by everyone. */
const REASON_COLOR = 'neon_pink_600';

/** In the order in which they stand below each other. */
const BUTTONS: { action: BenefitErrorActionType; text: TextKey; IconOfAction?: Icon; isSecondary?: true }[] = [
  { action: 'auth', text: 'PartnerPage.AnonStartSavingCTA', IconOfAction: Icons.ProfileIcon },
  { action: 'verify', text: 'Terms.VerifyYourAccount', IconOfAction: Icons.ProfileIcon },
  { action: 'explore', text: 'Terms.InstRestrictedText4' },
  { action: 'retry', text: 'ActionTerms.TryAgain' },
  { action: 'support', text: 'SupportTerms.ContactSupportButton', isSecondary: true },
];

interface Props {
  access: Extract<BenefitAccessView, { type: 'error' }>;
  host: string;
  onPress: (action: BenefitErrorActionType) => void;
}

export function BenefitError({ access: { terms, waysOn, code }, host, onPress }: Props) {
  const { t } = useTranslation();
  return (
    <Box testID="benefit-error" gap="s4">
      {terms.actionAdditionalInfo && (
        <Box gap="s1">
          <AccessTextLine text={terms.actionAdditionalInfo} host={host} variant="error_semibold" color={REASON_COLOR} />
          <AccessTextLine text={terms.actionsInstructions} host={host} variant="error" color={REASON_COLOR} />
        </Box>
      )}
      {BUTTONS.filter(({ action }) => waysOn.includes(action)).map(({ action, text, IconOfAction, isSecondary }) => (
        <Button
          key={action}
          testID={`${action}-primary-button`}
          variant={isSecondary ? 'secondary' : 'primary'}
          flexDirection="row"
          gap="s2"
          onPress={() => onPress(action)}
        >
          {IconOfAction && <IconOfAction color={theme.colors.white} width={24} height={24} />}
          <Text variant="body_semibold" color={isSecondary ? 'secondary' : 'white'}>
            {t(text)}
          </Text>
        </Button>
      ))}
      {code && (
        <Text variant="button_small" color="secondary" textAlign="center">
          [{code}]
        </Text>
      )}
    </Box>
  );
}
