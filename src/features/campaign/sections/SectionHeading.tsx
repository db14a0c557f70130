import { Box, SectionTitle } from '@/design-system';

import { Subtitle } from '../Subtitle';

export const SectionHeading = ({ title, subtitle }: { title: string; subtitle?: string }) => (
  <Box paddingTop="s6" paddingBottom="s4">
    <SectionTitle title={title} />
    {subtitle && <Subtitle>{subtitle}</Subtitle>}
  </Box>
);
