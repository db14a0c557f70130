import type { ReactElement } from 'react';

import { Text } from '@/design-system';

import { useLines } from '../useLines';

/** The body of a card. An element is drawn as it is. */
export function PerkText({ text }: { text: string | ReactElement }) {
  const lines = useLines();
  if (typeof text !== 'string') return text;
  return (
    <Text variant="body_medium" numberOfLines={lines(3)}>
      {text}
    </Text>
  );
}
