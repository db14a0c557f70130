import { Text, type TextProps } from '@/design-system';
import { translateServiceText, useTranslation } from '@/locales';

import type { AccessText } from '../access/accessView';

type Props = TextProps & {
  text: AccessText | undefined;
  /** The partner's name, which fills `{host}`. */
  host: string;
};

/** What a text of a benefit says in the member's language. */
export function useAccessText(text: AccessText | undefined, host: string) {
  const { t } = useTranslation();
  return text && translateServiceText(t, text.key, { ...text.params, host });
}

export function AccessTextLine({ text, host, ...props }: Props) {
  const shown = useAccessText(text, host);
  if (shown === undefined) return null;
  return (
    <Text textAlign="center" {...props}>
      {shown}
    </Text>
  );
}
