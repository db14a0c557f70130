import { HeaderButton } from 'expo-router/react-navigation';
import type { ColorValue } from 'react-native';

import { Icons } from '@/design-system/icons';
import { useTranslation } from '@/locales';

export function CloseButton({ tintColor, onPress }: { tintColor?: ColorValue; onPress: () => void }) {
  const { t } = useTranslation();
  return (
    <HeaderButton testID="close-button" accessibilityLabel={t('ActionTerms.Close')} onPress={onPress}>
      <Icons.CancelIcon width={20} height={20} color={tintColor} />
    </HeaderButton>
  );
}
