import { Box, SectionTitle, Text, useIsOnDarkBackground } from '@/design-system';

export const SectionHeading = ({ title, subtitle }: { title: string; subtitle?: string }) => {
  const isOnDark = useIsOnDarkBackground();
  return (
    <Box paddingTop="s6" paddingBottom="s4">
      <SectionTitle title={title} />
      {subtitle && <Text color={isOnDark ? 'white' : 'primary_text'}>{subtitle}</Text>}
    </Box>
  );
};
