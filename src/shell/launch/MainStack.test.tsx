import { Stack, router } from 'expo-router';
import { act, renderRouter, screen } from 'expo-router/testing-library';
import { existsSync, readdirSync } from 'node:fs';
import { ScreenStackHeaderConfig } from 'react-native-screens';

import { AppFrame } from '@/testing/renderScreen';

import { MainStack } from './MainStack';

const ROUTES = 'src/routes/(main)';
const entries = readdirSync(ROUTES).filter((name) => name !== '_layout.tsx');
const areas = entries.filter((name) => existsSync(`${ROUTES}/${name}/_layout.tsx`));
const others = entries.filter((name) => !areas.includes(name)).map((name) => name.replace('.tsx', ''));

const Screen = () => null;
const Root = () => (
  <AppFrame>
    <Stack screenOptions={{ headerShown: false }} />
  </AppFrame>
);

it('areas, which bring their own header, get no second one', () => {
  const names = [...areas.map((area) => `${area}/index`), ...others];
  const screens = Object.fromEntries(names.map((name) => [`(main)/${name}`, Screen]));
  const layouts = Object.fromEntries(
    areas.map((area) => [`(main)/${area}/_layout`, () => <Stack screenOptions={{ headerShown: false }} />]),
  );
  renderRouter({ _layout: Root, '(main)/_layout': MainStack, ...screens, ...layouts }, { initialUrl: '/' });
  const withSecond = areas.filter((area) => {
    if (area !== '(tabs)') act(() => router.push(`/${area}` as '/'));
    const headers = screen.UNSAFE_queryAllByType(ScreenStackHeaderConfig);
    return headers.some(({ props }) => !props.hidden && props.title === area);
  });
  expect(withSecond).toEqual([]);
});
