import { act, renderRouter, screen } from 'expo-router/testing-library';
import { Text } from 'react-native';
import { Tabs } from 'react-native-screens';

import { ThemeProvider } from '@/design-system';
import { AccountStack } from '@/features/account';
import { SavedLayout } from '@/features/saved';
import { SearchLayout } from '@/features/search';
import { appEvents } from '@/navigation';

import { TabLayout } from './TabLayout';
import { TABS } from './tabs';

const Root = () => (
  <ThemeProvider>
    <TabLayout />
  </ThemeProvider>
);

function press(label: string) {
  const tab = screen.UNSAFE_getAllByType(Tabs.Screen).find(({ props }) => props.title === label);
  const { navStateRequest, onTabSelected } = screen.UNSAFE_getByType(Tabs.Host).props;
  const provenance = navStateRequest.baseProvenance + 1;
  act(() =>
    onTabSelected({ nativeEvent: { selectedScreenKey: tab?.props.screenKey, provenance, actionOrigin: 'user' } }),
  );
}

it('a start draws only the tab that is open; the others come when they are opened, and stay', async () => {
  const named = (name: string) =>
    function Screen() {
      return <Text>{name}</Text>;
    };
  renderRouter({
    _layout: Root,
    index: named('home'),
    'search/_layout': SearchLayout,
    'search/index': named('search'),
    'saved/_layout': SavedLayout,
    'saved/index': named('saved'),
    'my-quorvex/_layout': AccountStack,
    'my-quorvex/index': named('account'),
  });
  await act(async () => {}); // icons arrive
  const drawn = () => screen.getAllByText(/./, { includeHiddenElements: true }).map(({ props }) => props.children);
  expect(drawn()).toEqual(['home']);
  press('My iD');
  press('Search');
  press('Home');
  expect(drawn()).toEqual(['home', 'search', 'account']);
});

it('the search is ready to be typed in as soon as its tab is pressed, also once more', async () => {
  const app = renderRouter({ _layout: Root, ...Object.fromEntries(TABS.map(({ name }) => [name, () => null])) });
  await act(async () => {});
  const startTyping = jest.fn();
  appEvents.on('onSearchTabPress', startTyping);
  press('Search');
  expect(app.getPathname()).toBe('/search');
  press('Search');
  press('Saved');
  expect(startTyping).toHaveBeenCalledTimes(2);
});
