import { Box, Button, Text, theme, useAnnouncement } from '@/design-system';
import { type Icon, Icons } from '@/design-system/icons';
import { type TextKey, useTranslation } from '@/locales';

import type { BenefitAccessView, BenefitErrorActionType } from '../access/accessView';
import { Problem } from './Problem';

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
  const buttons = BUTTONS.filter(({ action }) => waysOn.includes(action));
  const hasReason = terms.actionAdditionalInfo !== undefined;
  useAnnouncement(!hasReason && buttons[0] ? t(buttons[0].text) : undefined);
  return (
    <Box testID="benefit-error" gap="s4">
      {hasReason && <Problem terms={terms} host={host} />}
      {buttons.map(({ action, text, IconOfAction, isSecondary }) => (
        <Button
          key={action}
          testID={`${action}-primary-button`}
          variant={isSecondary ? 'secondary' : 'primary'}
          flexDirection="row"
          gap="s2"
          paddingHorizontal="s4"
          onPress={() => onPress(action)}
        >
          {IconOfAction && <IconOfAction color={theme.colors.white} width={24} height={24} />}
          <Text variant="body_semibold" flexShrink={1} textAlign="center" color={isSecondary ? 'secondary' : 'white'}>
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
