import { Box, Button, Text, theme } from '@/design-system';
import { type Icon, Icons } from '@/design-system/icons';
import { type TextKey, useTranslation } from '@/locales';

import type { BenefitAccessView, ErrorButton } from '../access/accessView';
import { AccessTextLine } from './AccessTextLine';

/** In the order in which they stand below each other. */
const BUTTONS: { action: ErrorButton; text: TextKey; IconOfAction?: Icon; isSecondary?: true }[] = [
  { action: 'AUTH', text: 'PartnerPage.AnonStartSavingCTA', IconOfAction: Icons.ProfileIcon },
  { action: 'VERIFY', text: 'Terms.VerifyYourAccount', IconOfAction: Icons.ProfileIcon },
  { action: 'EXPLORE', text: 'Terms.InstRestrictedText4' },
  { action: 'RETRY', text: 'ActionTerms.TryAgain' },
  { action: 'SUPPORT', text: 'SupportTerms.ContactSupportButton', isSecondary: true },
];

interface Props {
  access: Extract<BenefitAccessView, { type: 'error' }>;
  host: string;
  onPress: (action: ErrorButton) => void;
}

export function BenefitError({ access: { terms, action: offered, code }, host, onPress }: Props) {
  const { t } = useTranslation();
  return (
    <Box testID="benefit-error" gap="s4">
      {terms.actionAdditionalInfo && (
        <Box gap="s1">
          <AccessTextLine text={terms.actionAdditionalInfo} host={host} variant="error_semibold" />
          <AccessTextLine text={terms.actionsInstructions} host={host} variant="error" />
        </Box>
      )}
      {BUTTONS.filter(({ action }) => offered.includes(action)).map(({ action, text, IconOfAction, isSecondary }) => (
        <Button
          key={action}
          testID={`${action.toLowerCase()}-primary-button`}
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
