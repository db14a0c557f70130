import { render, screen } from '@testing-library/react-native';
import { Dimensions, type TextStyle } from 'react-native';

import {
  Box,
  ThemeProvider,
  isColorLight,
  isThemeColor,
  makeStyles,
  theme,
  useResponsive,
  useResponsiveScreenPadding,
} from '.';

const { colors, spacing } = theme;

const resizeWindow = (width: number) =>
  Dimensions.set({
    window: { width, height: 800, scale: 1, fontScale: 1 },
    screen: { width, height: 800, scale: 1, fontScale: 1 },
  });

test('every palette step is a theme colour beside the named ones', () => {
  expect(Object.keys(colors)).toHaveLength(65 + 63);
  expect([colors.slate_grey_500, colors.electric_blue_500, colors.mono_100]).toEqual(['#4F5862', '#1343DE', '#FFFFFF']);
});

test('each spacing has a twin below zero', () => {
  expect(Object.keys(spacing)).toHaveLength(38);
  expect([spacing['-s0'], spacing['-s1_5'], spacing['-s16']]).toEqual([0, -6, -64]);
});

test.each([
  ['brand_orchid_pink', true],
  ['#FFA7EF', false],
  ['toString', false],
  [undefined, false],
])('%s is a theme colour: %s', (name, expected) => expect(isThemeColor(name, colors)).toBe(expected));

test.each([
  ['#FFFFFF', true],
  ['rgb(255, 255, 255)', true],
  ['#000000', false],
  ['#8C8C8C', false],
  ['#8D8D8D', true],
  ['rgba(255, 255, 255', true],
  ['no colour', null],
  ['', null],
  [undefined, null],
])('isColorLight of %s: %s', (color, expected) => expect(isColorLight(color)).toBe(expected));

const useTestStyles = makeStyles(function useStyles({ spacing: steps }) {
  return { row: { paddingLeft: steps[useResponsiveScreenPadding()] } };
});

function Probe() {
  const { row } = useTestStyles();
  return (
    <Box testID="column" variant="constrainMaxWidth">
      <Box testID="bleed" variant="fullBleed" accessibilityLabel={JSON.stringify({ ...useResponsive(), ...row })} />
    </Box>
  );
}

test.each([
  [390, 16, { isTablet: false, isGtTablet: false, isDesktop: false }],
  [768, 64, { isTablet: true, isGtTablet: true, isDesktop: false }],
  [1024, 64, { isTablet: false, isGtTablet: true, isDesktop: true }],
  [1300, 16, { isTablet: false, isGtTablet: true, isDesktop: true }],
])('a window %i wide has a side padding of %i', (width, padding, classes) => {
  resizeWindow(width);
  render(<Probe />, { wrapper: ThemeProvider });
  expect(screen.getByTestId('column')).toHaveStyle({ paddingHorizontal: padding, maxWidth: 1200 });
  expect(screen.getByTestId('bleed')).toHaveStyle({ marginHorizontal: -padding });
  expect(JSON.parse(screen.getByTestId('bleed').props.accessibilityLabel)).toEqual({
    ...classes,
    paddingLeft: padding,
  });
});

test.each([
  ['de-DE', 'QuorvexWebHeavy', 'QuorvexWebDemi', 'Inter18pt-Regular'],
  ['vi-VN', 'Inter18pt-Bold', 'Inter18pt-SemiBold', 'Inter18pt-Regular'],
  ['ru-RU', 'Inter18pt-Bold', 'Inter18pt-SemiBold', 'Inter18pt-Regular'],
  ['ar-SA', 'bold', 'bold', 'Inter18pt-Regular'],
  ['ja-JP', 'bold', 'bold', 'Inter18pt-Regular'],
])('words of %s are set in one font, which has their letters', (languageTag, heavy, button, body) => {
  jest.isolateModules(() => {
    jest.doMock('expo-localization', () => ({ getLocales: () => [{ languageTag }] }));
    const { textVariants } = jest.requireActual<{ textVariants: Record<string, TextStyle> }>('./textVariants');
    const fontOf = (name: string) => textVariants[name]?.fontFamily ?? textVariants[name]?.fontWeight;
    expect([fontOf('heavy'), fontOf('button_medium'), fontOf('body')]).toEqual([heavy, button, body]);
  });
});
