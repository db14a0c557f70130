import { LoadingCircle } from '../controls';
import { Icons } from '../icons';
import { Box, theme } from '../theme';

export function FullScreenLoader() {
  return (
    <Box flex={1} alignItems="center" justifyContent="center" gap="s6" backgroundColor="background_secondary">
      <Icons.QuorvexLogo color={theme.colors.black} />
      <LoadingCircle />
    </Box>
  );
}
