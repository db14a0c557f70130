import { act, renderRouter, screen } from 'expo-router/testing-library';
import { Tabs } from 'react-native-screens';

import { ThemeProvider } from '@/design-system';
import { appEvents } from '@/navigation';

import { TabLayout } from './TabLayout';
import { TABS } from './tabs';

const Screen = () => null;

it('the search is ready to be typed in as soon as its tab is pressed, also once more', () => {
  const Root = () => (
    <ThemeProvider>
      <TabLayout />
    </ThemeProvider>
  );
  const app = renderRouter({ _layout: Root, ...Object.fromEntries(TABS.map(({ name }) => [name, Screen])) });
  const startTyping = jest.fn();
  appEvents.on('onSearchTabPress', startTyping);
  const press = (label: string) => {
    const tab = screen.UNSAFE_getAllByType(Tabs.Screen).find(({ props }) => props.title === label);
    const { navStateRequest, onTabSelected } = screen.UNSAFE_getByType(Tabs.Host).props;
    const provenance = navStateRequest.baseProvenance + 1;
    act(() =>
      onTabSelected({ nativeEvent: { selectedScreenKey: tab?.props.screenKey, provenance, actionOrigin: 'user' } }),
    );
  };
  press('Search');
  expect(app.getPathname()).toBe('/search');
  press('Search');
  press('Saved');
  expect(startTyping).toHaveBeenCalledTimes(2);
});
