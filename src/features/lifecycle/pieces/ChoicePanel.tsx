import type { PropsWithChildren } from 'react';

import { Box, Text, isSmallDevice, theme } from '@/design-system';
import { type Icon as IconComponent, Icons } from '@/design-system/icons';

function Bubble({ Icon, isSmall }: { Icon: IconComponent; isSmall: boolean }) {
  const size = isSmall ? 40 : 59;
  return (
    <Box width={size} height={size} alignItems="center" justifyContent="center">
      <Box position="absolute" opacity={0.3}>
        <Icons.BubbleIcon color={theme.colors.bubble_blue} width={size} height={size} />
      </Box>
      <Icon color={theme.colors.nero} {...(isSmall ? { width: 23, height: 18 } : { width: 36, height: 28 })} />
    </Box>
  );
}

interface Props {
  title: string;
  text: string;
  Icon?: IconComponent;
}

/** One of the ways on, with the button that takes it. On a small phone the icon makes room for the words. */
export function ChoicePanel({ title, text, Icon, children }: PropsWithChildren<Props>) {
  const isSmall = isSmallDevice();
  const isInRow = isSmall && Icon !== undefined;
  const textAlign = isInRow ? 'auto' : 'center';
  const icon = Icon && <Bubble Icon={Icon} isSmall={isSmall} />;
  const heading = (
    <Text
      variant="header_title"
      lineHeight={20}
      color="nero"
      textAlign={textAlign}
      flexShrink={1}
      accessibilityRole="header"
    >
      {title}
    </Text>
  );
  return (
    <Box
      alignItems={isInRow ? 'stretch' : 'center'}
      gap={isInRow ? 's2' : 's4'}
      padding="s4"
      borderRadius={16}
      backgroundColor="background_secondary"
    >
      {isInRow ? (
        <Box flexDirection="row" alignItems="center" gap="s2">
          {icon}
          {heading}
        </Box>
      ) : (
        heading
      )}
      <Text variant="body" color="nero" textAlign={textAlign}>
        {text}
      </Text>
      {!isInRow && icon}
      {children}
    </Box>
  );
}
