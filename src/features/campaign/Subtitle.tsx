import { Text, useIsOnDarkBackground } from '@/design-system';

export const Subtitle = ({ children }: { children: string }) => (
  <Text color={useIsOnDarkBackground() ? 'white' : 'primary_text'}>{children}</Text>
);
