import MaterialCommunityIcons from '@expo/vector-icons/MaterialCommunityIcons';
import MaterialIcons from '@expo/vector-icons/MaterialIcons';
import { loadAsync } from 'expo-font';
import { useIsFocused } from 'expo-router';
import { Tabs } from 'expo-router/js-tabs';
import type { PropsWithChildren } from 'react';
import { type ColorValue, View } from 'react-native';

import { Box, useTheme } from '@/design-system';
import { useTranslation } from '@/locales';

import { TABS, tabListeners } from './tabs';

const ICON_SIZE = 24;

// Whoever asks for a font first gets it last: the icon of the open tab, and after the splash screen has left.
void loadAsync({ ...MaterialIcons.font, ...MaterialCommunityIcons.font });

type Tab = (typeof TABS)[number];

const TabIcon = ({ tab, color, focused }: { tab: Tab; color: ColorValue; focused: boolean }) => (
  <Box
    width={64}
    height={32}
    borderRadius={16}
    alignItems="center"
    justifyContent="center"
    backgroundColor={focused ? 'accent_primary' : undefined}
  >
    {tab.font === 'MaterialIcons' ? (
      <MaterialIcons name={tab.glyph} size={ICON_SIZE} color={color} />
    ) : (
      <MaterialCommunityIcons name={tab.glyph} size={ICON_SIZE} color={color} />
    )}
  </Box>
);

/** Closed tabs stay drawn, and the Tab key would go through them. */
const Page = ({ children }: PropsWithChildren) => (
  <View style={{ flex: 1 }} {...{ inert: !useIsFocused() }}>
    {children}
  </View>
);

/** A browser has no native tab bar: this one looks like the phone's. */
export function TabLayout() {
  const { t } = useTranslation();
  const { colors, textVariants } = useTheme();
  return (
    <Tabs
      screenOptions={{
        headerShown: false,
        tabBarActiveTintColor: colors.primary_text,
        tabBarInactiveTintColor: colors.secondary,
        tabBarStyle: { backgroundColor: colors.background_default, height: 80, paddingTop: 12, borderTopWidth: 0 },
        tabBarIconStyle: { width: 64, height: 32 },
        tabBarLabelPosition: 'below-icon',
        tabBarLabelStyle: { ...textVariants.body_small_medium, lineHeight: 16, marginTop: 4 },
      }}
      screenListeners={tabListeners}
      screenLayout={({ children }) => <Page>{children}</Page>}
    >
      {TABS.map((tab) => (
        <Tabs.Screen
          key={tab.name}
          name={tab.name}
          options={{ title: t(tab.label), tabBarIcon: (state) => <TabIcon tab={tab} {...state} /> }}
        />
      ))}
    </Tabs>
  );
}
