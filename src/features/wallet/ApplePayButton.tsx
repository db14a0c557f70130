import { Button, Text } from '@/design-system';
import { useTranslation } from '@/locales';

/** In the colours that the wallet's maker asks for. */
export function ApplePayButton({ onPress }: { onPress: () => void }) {
  const { t } = useTranslation();
  return (
    <Button
      onPress={onPress}
      minHeight={43}
      alignItems="center"
      justifyContent="center"
      borderRadius={8}
      backgroundColor="black"
    >
      <Text variant="body_semibold" color="white">
        {t('WalletTerms.SetUp')}
      </Text>
    </Button>
  );
}
