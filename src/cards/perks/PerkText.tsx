import type { ReactElement } from 'react';

import { Text } from '@/design-system';

/** The body of a card. An element is drawn as it is. */
export function PerkText({ text }: { text: string | ReactElement }) {
  if (typeof text !== 'string') return text;
  return (
    <Text variant="body_medium" numberOfLines={3}>
      {text}
    </Text>
  );
}
