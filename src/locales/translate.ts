import type { AnyTextKey } from './localeResources';
import type { TextPlaceholders } from './textPlaceholders';

/** Fill the placeholders of a text, each by its name. */
export type TextValues = Record<string, string | number>;

type PlaceholderOf<Key> = Key extends keyof TextPlaceholders ? TextPlaceholders[Key] : never;

/** One object with a value for each placeholder, or nothing for a text without any. */
type ValuesFor<Key> = [AnyTextKey] extends [Key]
  ? unknown[] // a misspelt key: the compiler shall complain of that alone
  : [PlaceholderOf<Key>] extends [never]
    ? []
    : [values: Record<PlaceholderOf<Key>, string | number>];

/** Looks a text up. The compiler asks for the values that it needs, or members would read "{brand}". */
export type Translate = <Key extends AnyTextKey>(key: Key, ...values: ValuesFor<Key>) => string;

/** For texts that a service sends: the name of one of our texts, or a plain sentence, which comes back as it is. */
export const translateServiceText = (t: Translate, text: string, values?: TextValues) =>
  (t as unknown as (key: string, values?: TextValues) => string)(text, values);
