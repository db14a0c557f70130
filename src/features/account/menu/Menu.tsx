import type { ReactElement } from 'react';

import { Box, Button, Text, type ThemeColorName, theme } from '@/design-system';
import { type Icon, Icons } from '@/design-system/icons';

const { black } = theme.colors;

export interface MenuItem {
  title: string;
  Icon?: Icon;
  onPress?: () => void;
  /** Stands in place of the arrow. */
  toggle?: ReactElement;
}

function MenuButton({ title, Icon, onPress, toggle }: MenuItem) {
  const parts = (
    <>
      {Icon && <Icon color={black} width={24} height={24} />}
      <Text
        variant="body_medium_menu"
        flex={1}
        minWidth={0}
        maxFontSizeMultiplier={1.6} // "Communication" fits on the smallest phone
        android_hyphenationFrequency="full"
      >
        {title}
      </Text>
      {toggle ?? <Icons.ChevronRightIcon color={black} width={20} height={20} />}
    </>
  );
  const row = { flexDirection: 'row', alignItems: 'flex-start', gap: 's2', paddingVertical: 's4' } as const;
  // A row with a switch is no button itself: screen readers couldn't reach the switch in it.
  if (!onPress) return <Box {...row}>{parts}</Box>;
  return (
    <Button onPress={onPress} {...row}>
      {parts}
    </Button>
  );
}

interface MenuProps {
  items: MenuItem[];
  backgroundColor?: ThemeColorName;
}

/** Rows that lead on or switch something, at full height. */
export const Menu = ({ items, backgroundColor = 'background_secondary' }: MenuProps) => (
  <Box backgroundColor={backgroundColor} borderRadius={16} paddingVertical="s2" paddingHorizontal="s4">
    {items.map((item, position) => (
      <Box key={item.title}>
        {position > 0 && <Box height={1} marginBottom="s2" backgroundColor="silver_main" />}
        <MenuButton {...item} />
      </Box>
    ))}
  </Box>
);
