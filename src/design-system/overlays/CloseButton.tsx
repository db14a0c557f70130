import { useTranslation } from '@/locales';

import { Button, type ButtonProps } from '../controls';
import { Icons } from '../icons';
import { theme } from '../theme';

/** In the upper corner, above what lies there. */
export function CloseButton(props: Pick<ButtonProps, 'top' | 'onPress'>) {
  const { t } = useTranslation();
  return (
    <Button
      position="absolute"
      end={theme.spacing.s4}
      zIndex={2}
      hitSlop={14}
      accessibilityLabel={t('ActionTerms.Close')}
      {...props}
    >
      <Icons.CancelIcon color={theme.colors.black} width={20} height={20} />
    </Button>
  );
}
