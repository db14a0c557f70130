import { fireEvent, render, screen } from '@testing-library/react-native';
import { type StyleProp, StyleSheet, type TextStyle } from 'react-native';
import type { ReactTestRendererJSON } from 'react-test-renderer';

import { recorded } from '@/platform/stand-in';

import { ThemeProvider, theme } from '../theme';
import { Text, type TextProps } from '.';

const show = (text: string | number | undefined, props?: TextProps) =>
  render(
    <Text testID="text" {...props}>
      {text}
    </Text>,
    { wrapper: ThemeProvider },
  );

/** The text with its runs in square brackets, as `plain [run [run in a run]]`. */
const outline = ({ children }: ReactTestRendererJSON): string =>
  (children ?? []).map((child) => (typeof child === 'string' ? child : `[${outline(child)}]`)).join('');
const drawn = () => outline(screen.toJSON() as ReactTestRendererJSON);

const styleOf = (run: string) => StyleSheet.flatten(screen.getByText(run).props.style as StyleProp<TextStyle>);

describe('renderTags', () => {
  test.each([
    ['a <b>bold</b> word', 'a [bold] word'],
    ['<STRONG>upper</strong> opens, lower closes', '[upper] opens, lower closes'],
    ['<b>one <u>in</u> another</b>', '[one [in] another]'],
    ['<b>the first <b>closing</b> tag</b> ends it', '[the first <b>closing] tag</b> ends it'],
    ['<b>never closed', '<b>never closed'],
    ['<b>two\nlines</b>', '<b>two\nlines</b>'],
    ['<i>unknown</i> &amp; kept', '<i>unknown</i> &amp; kept'],
    [undefined, ''],
    [12, '12'],
  ])('%s', (text, expected) => {
    show(text, { renderTags: true });
    expect(drawn()).toBe(expected);
  });

  test("the caller's size and colour win over those of a tag, in runs within runs too", () => {
    show('<b>bold <u>both</u></b>', { renderTags: true, fontSize: 18, color: 'secondary', marginTop: 's4' });
    expect(styleOf('both')).toMatchObject({
      fontFamily: 'QuorvexWebHeavy',
      fontSize: 18,
      color: theme.colors.secondary,
      textDecorationLine: 'underline',
    });
    expect(styleOf('both')).not.toHaveProperty('marginTop');
    expect(screen.getAllByTestId('text')).toHaveLength(1);
  });

  test.each([
    ['variant="header_title" color="black"', { fontSize: 16, color: '#000000' }],
    ['color="#C40847" fontSize={ 18 }', { fontSize: 18, color: '#C40847' }],
    ['variant="no_such" fontSize="big" marginLeft="s99"', { fontFamily: 'QuorvexWebHeavy', fontSize: 22 }],
    ['fontSize={}', { fontSize: 0 }],
  ])('attributes: %s', (attributes, style) => {
    show(`<b ${attributes}>run</b>`, { renderTags: true, style: { color: 'white' } });
    expect(styleOf('run')).toMatchObject(style);
  });

  test('markup from outside reaches nothing but the drawing', () => {
    show('<b onPress="x" testID="y" numberOfLines={1}>run</b>', { renderTags: true });
    const { props } = screen.getByText('run');
    expect([props.onPress, props.testID, props.numberOfLines]).toEqual([undefined, undefined, undefined]);
  });
});

describe('formatLinks', () => {
  test.each([
    ['Read www.shop.example/terms. Now', 'Read [www.shop.example/terms]. Now', 'https://www.shop.example/terms'],
    ['HTTP://shop.example?', '[HTTP://shop.example]?', 'https://shop.example'],
    ['see https://a.example/?b=c&d', 'see [https://a.example/?b=c&d]', 'https://a.example/?b=c&d'],
  ])('%s', (text, expected, address) => {
    show(text, { formatLinks: true });
    expect(drawn()).toBe(expected);
    fireEvent.press(screen.getByText(/^(www|http)/i));
    expect(recorded.at(-1)).toMatchObject({ call: 'openInAppBrowser', args: { address } });
  });

  test('each address opens its own page, and one that no browser could open stays in the text', () => {
    show('Terms: http://% or www.a.example, www.b.example', { formatLinks: true });
    expect(drawn()).toBe('Terms: http://% or [www.a.example], [www.b.example]');
    fireEvent.press(screen.getByText('www.a.example'));
    expect(recorded.at(-1)).toMatchObject({ args: { address: 'https://www.a.example' } });
  });
});

test('markup comes before links', () => {
  show('<b>www.shop.example</b>', { renderTags: true, formatLinks: true });
  expect(drawn()).toBe('[www.shop.example]');
  expect(screen.getByText('www.shop.example').props.onPress).toBeUndefined();
});
