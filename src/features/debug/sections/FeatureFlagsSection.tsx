import { useAllFlags } from '@/member';

import { DebugItem, DebugTitle } from '../pieces';

const textOf = (value: unknown) => (typeof value === 'object' ? JSON.stringify(value) : String(value));

/** The flag service's own values, without those that staff set on this device. */
export function FeatureFlagsSection() {
  const flags = Object.entries(useAllFlags()).sort(([one], [other]) => one.localeCompare(other));
  return (
    <>
      <DebugTitle>Feature flags</DebugTitle>
      {flags.map(([key, value]) => (
        <DebugItem key={key} label={key} value={textOf(value)} />
      ))}
    </>
  );
}
