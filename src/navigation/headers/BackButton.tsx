import { HeaderBackButton } from 'expo-router/react-navigation';
import type { ColorValue } from 'react-native';

import { useTranslation } from '@/locales';

import { goBackOrHome } from '../goBackOrHome';

export function BackButton({ tintColor }: { tintColor: ColorValue }) {
  const { t } = useTranslation();
  return <HeaderBackButton tintColor={tintColor} accessibilityLabel={t('ActionTerms.Back')} onPress={goBackOrHome} />;
}
