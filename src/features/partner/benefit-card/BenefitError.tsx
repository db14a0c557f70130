import { Box, Button, Text, theme } from '@/design-system';
import { type Icon, Icons } from '@/design-system/icons';
import { useTranslation } from '@/locales';

import { type BenefitAccessView, type BenefitErrorActionType, WAY_ON_TEXTS } from '../access/accessView';
import { Problem } from './Problem';

/** In the order in which they stand below each other. */
const BUTTONS: { action: BenefitErrorActionType; IconOfAction?: Icon; isSecondary?: true }[] = [
  { action: 'auth', IconOfAction: Icons.ProfileIcon },
  { action: 'verify', IconOfAction: Icons.ProfileIcon },
  { action: 'explore' },
  { action: 'retry' },
  { action: 'support', isSecondary: true },
];

interface Props {
  access: Extract<BenefitAccessView, { type: 'error' }>;
  host: string;
  onPress: (action: BenefitErrorActionType) => void;
}

export function BenefitError({ access: { terms, waysOn, code }, host, onPress }: Props) {
  const { t } = useTranslation();
  const buttons = BUTTONS.filter(({ action }) => waysOn.includes(action));
  return (
    <Box testID="benefit-error" gap="s4">
      {terms.actionAdditionalInfo && <Problem terms={terms} host={host} />}
      {buttons.map(({ action, IconOfAction, isSecondary }) => (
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
            {t(WAY_ON_TEXTS[action])}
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
