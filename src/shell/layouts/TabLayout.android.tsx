import MaterialCommunityIcons from '@expo/vector-icons/MaterialCommunityIcons';
import MaterialIcons from '@expo/vector-icons/MaterialIcons';
import { NativeTabs } from 'expo-router/unstable-native-tabs';

import { useTheme } from '@/design-system';
import { useTranslation } from '@/locales';

import { TABS, tabListeners } from './tabs';

const { VectorIcon } = NativeTabs.Trigger;

const icon = (tab: (typeof TABS)[number]) =>
  tab.font === 'MaterialIcons' ? (
    <VectorIcon family={MaterialIcons} name={tab.glyph} />
  ) : (
    <VectorIcon family={MaterialCommunityIcons} name={tab.glyph} />
  );

/** The phone's own tab bar. */
export function TabLayout() {
  const { t } = useTranslation();
  const { colors } = useTheme();
  const colourPair = { default: colors.secondary, selected: colors.primary_text };
  return (
    <NativeTabs
      backgroundColor={colors.background_default}
      iconColor={colourPair}
      labelStyle={{ default: { color: colourPair.default }, selected: { color: colourPair.selected } }}
      indicatorColor={colors.accent_primary}
      labelVisibilityMode="labeled"
      screenListeners={tabListeners}
    >
      {TABS.map((tab) => (
        <NativeTabs.Trigger
          key={tab.name}
          name={tab.name}
          contentStyle={{ backgroundColor: colors.background_secondary }}
        >
          <NativeTabs.Trigger.Label>{t(tab.label)}</NativeTabs.Trigger.Label>
          <NativeTabs.Trigger.Icon src={icon(tab)} />
        </NativeTabs.Trigger>
      ))}
    </NativeTabs>
  );
}
