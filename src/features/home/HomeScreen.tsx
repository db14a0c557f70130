import { Box, SectionBackground, useInsets } from '@/design-system';

import { QuickLinksSection } from './sections/QuickLinksSection';

export function HomeScreen() {
  const { top } = useInsets();
  return (
    <Box flex={1} backgroundColor="background_secondary" style={{ paddingTop: top }}>
      <SectionBackground backgroundColor="background_default" constrainContentMaxWidth={false}>
        <QuickLinksSection />
      </SectionBackground>
    </Box>
  );
}
