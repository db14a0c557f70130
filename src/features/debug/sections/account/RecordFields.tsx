import { Box, Button, Text } from '@/design-system';

import { handleCopy } from '../../handleCopy';
import { DebugItem } from '../../pieces';

/** Longer texts don't fit beside the name of their field. */
const MOST_BESIDE_NAME = 40;

function textOf(value: unknown): string {
  if (Array.isArray(value)) return value.map(textOf).join(',');
  return typeof value === 'object' && value !== null ? JSON.stringify(value) : String(value);
}

function Field({ name, value }: { name: string; value: unknown }) {
  const text = value === undefined ? '' : textOf(value);
  return (
    <DebugItem
      label={name}
      value={text}
      longValue={text.length > MOST_BESIDE_NAME}
      onPress={() => handleCopy(value ? text : undefined, `${name} copied to clipboard`)}
    />
  );
}

interface Props {
  name: string;
  /** Where the record comes from. */
  source?: string;
  /** Null says that there is none, undefined that it isn't known. */
  record: object | null | undefined;
}

/** A record field by field. A press on its name copies it whole. */
export const RecordFields = ({ name, source, record }: Props) => (
  <Box gap="s1" marginBottom="s4">
    <Button paddingVertical="s1" onPress={() => handleCopy(JSON.stringify(record), `${name} copied to clipboard`)}>
      <Text variant="body_medium_menu">{name}</Text>
      {source && <Text variant="body_secondary">{source}</Text>}
    </Button>
    {record ? (
      Object.entries(record).map(([field, value]) => <Field key={field} name={field} value={value} />)
    ) : (
      <Text variant="body">No details found</Text>
    )}
  </Box>
);
