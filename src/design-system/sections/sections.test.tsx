import { render, screen } from '@testing-library/react-native';

import { ThemeProvider } from '../theme';
import { SectionBackground, type SectionBackgroundProps, applyAlternatingBackgroundProps } from '.';

const SAND = 'background_secondary';
const WHITE = 'background_default';

type Section = Parameters<typeof applyAlternatingBackgroundProps>[0][number];

test.each<[string, Section[], (string | undefined)[][]]>([
  ['nothing', [], []],
  [
    'three in turn',
    [{}, {}, {}],
    [
      [SAND, WHITE],
      [WHITE, SAND],
      [SAND, undefined],
    ],
  ],
  [
    'a colour of its own keeps the turns around it',
    [{}, { backgroundProps: { backgroundColor: '#123456' } }, {}],
    [
      [SAND, WHITE],
      ['#123456', SAND],
      [SAND, undefined],
    ],
  ],
  [
    'a plain one never has an arc below',
    [{}, { plainBackground: true, backgroundProps: { trailingArcBackgroundColor: SAND } }, {}],
    [
      [SAND, WHITE],
      [WHITE, undefined],
      [SAND, undefined],
    ],
  ],
  [
    'an arc switched off stays off',
    [{ backgroundProps: { trailingArcBackgroundColor: undefined } }, {}],
    [
      [SAND, undefined],
      [WHITE, undefined],
    ],
  ],
])('%s', (_, sections, expected) => {
  const colors = (list: Section[]) =>
    list.map(({ backgroundProps }) => [backgroundProps?.backgroundColor, backgroundProps?.trailingArcBackgroundColor]);
  expect(colors(applyAlternatingBackgroundProps(sections))).toEqual(expected);
  expect(colors(applyAlternatingBackgroundProps(sections))).toEqual(expected);
});

test.each<[SectionBackgroundProps, { marginTop: number; marginBottom: number }]>([
  [
    { overlapArcBands: true, needsBottomSpacingForNextArc: true },
    { marginTop: 0, marginBottom: 32 },
  ],
  [
    { overlapArcBands: true, trailingArcBackgroundColor: SAND },
    { marginTop: 0, marginBottom: -20 },
  ],
  [
    { overlapArcBands: true, leadingArcBackgroundColor: SAND, needsBottomSpacingForNextArc: true },
    { marginTop: -20, marginBottom: 32 },
  ],
  [
    { leadingArcBackgroundColor: SAND, trailingArcBackgroundColor: SAND },
    { marginTop: 0, marginBottom: 0 },
  ],
])('content of %j has the margins %j', (props, margins) => {
  render(<SectionBackground {...props} />, { wrapper: ThemeProvider });
  expect(screen.getByTestId('section-background-content-wrapper')).toHaveStyle(margins);
});

test.each([
  ['brand_spring_green', '#8CFFAA'],
  ['#123456', '#123456'],
  ['no_such_colour', undefined],
])('the band of %s is filled with %s', (backgroundColor, fill) => {
  render(<SectionBackground testID="band" backgroundColor={backgroundColor} />, { wrapper: ThemeProvider });
  expect(screen.getByTestId('band').props.style).toEqual(expect.arrayContaining([{ backgroundColor: fill }]));
});
