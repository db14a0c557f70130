import { Stack, router } from 'expo-router';
import { act, renderRouter, screen } from 'expo-router/testing-library';
import { Text } from 'react-native';

import { useIsVisit } from './useIsVisit';

const Screen = () => null;

function Main() {
  const isVisit = useIsVisit();
  return (
    <>
      <Text>{isVisit ? 'visit' : 'launch'}</Text>
      <Stack />
    </>
  );
}

it.each([
  ['a web page over a step of the onboarding', ['/support', '/webview/x'], 'visit'],
  ['the search over one', ['/support', '/search'], 'visit'],
  ['a web page over home', ['/webview/x'], 'launch'],
  ['a partner that a link opens over a step', ['/support', '/partners/x'], 'launch'],
])('%s', (_, [first = '', ...opened], expected) => {
  renderRouter(
    {
      _layout: () => <Stack />,
      '(main)/_layout': Main,
      '(main)/(tabs)/_layout': () => <Stack />,
      '(main)/(tabs)/search': Screen,
      '(main)/webview/_layout': () => <Stack />,
      '(main)/webview/[route]': Screen,
      '(main)/partners/[id]': Screen,
      '(onboarding)/_layout': () => <Stack />,
      '(onboarding)/support': Screen,
    },
    { initialUrl: first },
  );
  for (const path of opened) act(() => router.push(path));
  expect(screen.getByText(/visit|launch/)).toHaveTextContent(expected);
});
