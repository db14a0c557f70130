import { act } from '@testing-library/react-native';
import { Text } from 'react-native';
import { router, useLocalSearchParams } from 'expo-router';
import { renderRouter, screen } from 'expo-router/testing-library';

import { appendParams } from './appendParams';
import { calculateHref } from './calculateHref';
import { hrefToPath } from './hrefText';
import { toRouteParam } from './routeParam';

function Screen() {
  const { route, returnHref } = useLocalSearchParams();
  return <Text>{route ?? returnHref ?? 'nothing'}</Text>;
}

const address = 'https://example.org/50%25?next=https%3A%2F%2Fa.example%2F%3Fb%3D1%26c%3D%2525&d=+%2B';
const offer = hrefToPath({ pathname: '/partners/[id]/view', params: { id: '1', offerId: 'a&b=c/%', perkId: '2' } });

it.each([
  ['an address', calculateHref(address), address],
  ['an address in a return link', hrefToPath(calculateHref(address) ?? '/'), address],
  ['a return link in a path', appendParams('/login', { returnHref: toRouteParam(offer) }), offer],
  [
    'a return link in a record',
    appendParams({ pathname: '/login', params: {} }, { returnHref: toRouteParam(offer) }),
    offer,
  ],
])('a screen reads %s as it was', (_, href = '/', text) => {
  renderRouter({ index: Screen, login: Screen, 'webview/[route]': Screen });
  act(() => router.push(href));
  expect(screen.getByText(text)).toBeTruthy();
});
