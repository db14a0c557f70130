import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { Box, Button, useTheme } from '@/design-system';
import { type Icon, Icons } from '@/design-system/icons';
import { useTranslation } from '@/locales';

interface ArrowProps {
  Arrow: Icon;
  testID: string;
  label: string;
  isEnabled: boolean;
  onPress: () => void;
}

function ArrowButton({ Arrow, testID, label, isEnabled, onPress }: ArrowProps) {
  const { colors } = useTheme();
  return (
    <Button
      testID={testID}
      accessibilityLabel={label}
      disabled={!isEnabled}
      throttleWait={0}
      padding="s3"
      onPress={onPress}
    >
      <Arrow width={24} height={24} color={isEnabled ? colors.primary_main : colors.grey_main} />
    </Button>
  );
}

interface Props {
  canGoBack: boolean;
  canGoForward: boolean;
  onBack: () => void;
  onForward: () => void;
}

/** Moves through the pages that a web view has shown. */
export function NavigationBar({ canGoBack, canGoForward, onBack, onForward }: Props) {
  const { t } = useTranslation();
  const { bottom } = useSafeAreaInsets();
  return (
    <Box flexDirection="row" justifyContent="space-between" style={{ paddingBottom: bottom }}>
      <ArrowButton
        Arrow={Icons.ChevronLeftIcon}
        testID="web-view-back"
        label={t('ActionTerms.Back')}
        isEnabled={canGoBack}
        onPress={onBack}
      />
      <ArrowButton
        Arrow={Icons.ChevronRightIcon}
        testID="web-view-forward"
        label={t('ActionTerms.Forward')}
        isEnabled={canGoForward}
        onPress={onForward}
      />
    </Box>
  );
}
