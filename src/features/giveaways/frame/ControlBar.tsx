import { Box, Button } from '@/design-system';
import { Icons } from '@/design-system/icons';
import { useTranslation } from '@/locales';

interface ControlBarProps {
  onClose: () => void;
  showCloseButton?: boolean;
}

/** The upper edge of a sheet: a handle, and a button that closes it. */
export function ControlBar({ onClose, showCloseButton = false }: ControlBarProps) {
  const { t } = useTranslation();
  return (
    <Box
      flexDirection="row"
      alignItems="center"
      justifyContent="flex-end"
      height={48}
      zIndex={1}
      backgroundColor="white"
      borderTopStartRadius={16}
      borderTopEndRadius={16}
    >
      <Box position="absolute" start={0} end={0} alignItems="center" pointerEvents="none">
        <Box width={36} height={5} borderRadius={5} backgroundColor="silver_main" />
      </Box>
      {showCloseButton && (
        <Button accessibilityLabel={t('ActionTerms.Close')} onPress={onClose} marginEnd="s3" padding="s3">
          <Icons.CloseIcon color="black" width={14} height={14} />
        </Button>
      )}
    </Box>
  );
}
