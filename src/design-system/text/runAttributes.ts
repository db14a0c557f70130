import { type TextStyle } from 'react-native';

import { isThemeColor, theme } from '../theme';
import type { ThemedTextProps } from './ThemedText';

const number = (value: string) => (Number.isFinite(Number(value)) ? Number(value) : undefined);
const anyOf =
  (...choices: string[]) =>
  (value: string) =>
    choices.includes(value) ? value : undefined;

const WEIGHTS = ['100', '200', '300', '400', '500', '600', '700', '800', '900'];

/** What markup may set, each with the test that keeps out what the toolkit would choke on while drawing. */
const readers: Record<string, (value: string) => unknown> = {
  variant: anyOf(...Object.keys(theme.textVariants)),
  fontFamily: (value) => value,
  fontSize: number,
  fontStyle: anyOf('normal', 'italic'),
  fontWeight: anyOf('normal', 'bold', ...WEIGHTS),
  letterSpacing: number,
  lineHeight: number,
  opacity: number,
  textAlign: anyOf('auto', 'left', 'right', 'center', 'justify'),
  textDecorationLine: anyOf('none', 'underline', 'line-through', 'underline line-through'),
  textTransform: anyOf('none', 'capitalize', 'uppercase', 'lowercase'),
};

const isSpacing = (name: string) =>
  /^(margin|padding)(Top|Right|Bottom|Left|Horizontal|Vertical)?$|^[mp][trblxy]?$/.test(name);

const spacingKey = anyOf(...Object.keys(theme.spacing));

/**
 * Reads `name="text"` and `name={value}`. Markup comes from services and partners, so it reaches only what changes
 * the drawing of a run; everything else is ignored.
 */
export function runAttributes(attributes: string, base: ThemedTextProps): ThemedTextProps {
  const props: Record<string, unknown> = {};
  let color: TextStyle['color'];
  for (const [, name = '', quoted, braced] of attributes.matchAll(/(\w+)=(?:"([^"]*)"|\{([^}]*)\})/g)) {
    const value = quoted ?? (braced?.trim() || '0');
    if (name === 'color') color = isThemeColor(value, theme.colors) ? theme.colors[value] : value;
    const read = isSpacing(name) ? spacingKey : Object.hasOwn(readers, name) ? readers[name] : undefined;
    const accepted = read?.(value);
    if (accepted !== undefined) props[name] = accepted;
  }
  return color ? { ...props, style: [base.style, { color }] } : props;
}
