import { render, screen } from '@testing-library/react-native';
import { LocaleDirContext } from 'expo-router/react-navigation';
import { StyleSheet } from 'react-native';

import { SUPPORTED_REGIONS } from '@/member/regions';

import { Icons } from '.';

it.each([
  ['at its own size, given a colour', { color: 'red' }, { color: 'red', width: 25, height: 33 }],
  ['in its own colour, given a size', { width: 50, height: 66 }, { color: '#FFAF00', width: 50, height: 66 }],
  [
    'as it is, given nothing but absent values',
    { color: undefined, width: undefined },
    { color: '#FFAF00', width: 25 },
  ],
])('an icon shows %s', (_, given, shown) => {
  render(<Icons.MedalGold testID="icon" {...given} />);
  expect(screen.getByTestId('icon').props).toMatchObject(shown);
});

it.each([
  ['ltr', 'ChevronRightIcon', false],
  ['rtl', 'ChevronRightIcon', true],
  ['rtl', 'TickIcon', false],
] as const)('where texts run %s, %s is turned: %s', (direction, name, isTurned) => {
  const Icon = Icons[name];
  render(
    <LocaleDirContext value={direction}>
      <Icon testID="icon" />
    </LocaleDirContext>,
  );
  const { transform } = StyleSheet.flatten(screen.getByTestId('icon').props.style) ?? {};
  expect(transform).toEqual(isTurned ? [{ scaleX: -1 }] : undefined);
});

it.each([
  ['hungry', 'food-drink'],
  ['travel', 'lifestyle'],
  ['travel', 'lifestyle-travel-transport'],
  ['health-wellbeing', 'wellbeing'],
  ['learning', 'education'],
])('the categories "%s" and "%s" share an icon', (slug, alias) => {
  expect(Icons.ByCategory[slug]).toBeDefined();
  expect(Icons.ByCategory[alias]).toBe(Icons.ByCategory[slug]);
});

it('has a flag for each region that the app supports, and for no other', () => {
  expect(Object.keys(Icons.ByRegion).sort()).toEqual([...SUPPORTED_REGIONS].sort());
});
