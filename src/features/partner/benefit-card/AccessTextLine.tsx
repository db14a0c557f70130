import { Text, type TextProps } from '@/design-system';
import { translateServiceText, useTranslation } from '@/locales';

import type { AccessText } from '../access/accessView';

type Props = TextProps & {
  text: AccessText | undefined;
  /** The partner's name, which fills `{host}`. */
  host: string;
};

/** What a text of a benefit says in the member's language. */
export function AccessTextLine({ text, host, ...props }: Props) {
  const { t } = useTranslation();
  if (!text) return null;
  return (
    <Text textAlign="center" {...props}>
      {translateServiceText(t, text.key, { ...text.params, host })}
    </Text>
  );
}
