import { HeaderButton } from 'expo-router/react-navigation';

import { useTheme } from '@/design-system';
import { Icons } from '@/design-system/icons';
import { useTranslation } from '@/locales';

export function CloseButton({ onPress }: { onPress: () => void }) {
  const { t } = useTranslation();
  const { colors, textVariants } = useTheme();
  return (
    <HeaderButton testID="close-button" accessibilityLabel={t('ActionTerms.Close')} onPress={onPress}>
      <Icons.CancelIcon width={20} height={20} color={colors[textVariants.header_title.color]} />
    </HeaderButton>
  );
}
