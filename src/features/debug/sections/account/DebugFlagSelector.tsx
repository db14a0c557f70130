import { useState } from 'react';

import { Box, Button, Text } from '@/design-system';
import { useFlagOverrides, useMemberScopedGraduatedModalStore } from '@/member';

interface Props {
  flagKey: string;
  label: string;
  /** "off" and false take the override back. */
  variants: { key: string | false; label: string }[];
  onVariantChange?: () => void;
}

/** Sets a flag on this device, whatever the flag service says. */
export function DebugFlagSelector({ flagKey, label, variants, onVariantChange }: Props) {
  const [isOpen, setIsOpen] = useState(false);
  const forgetFakeDoor = () => useMemberScopedGraduatedModalStore.getState().setHasSeenGraduateFakeDoorModal(false);
  const { getOverride, setOverride, clearOverride } = useFlagOverrides(forgetFakeDoor);
  const override = getOverride(flagKey);

  function choose(key: string | false) {
    if (key === false || key === 'off') clearOverride(flagKey);
    else setOverride(flagKey, key);
    onVariantChange?.();
  }

  return (
    <Box gap="s2">
      <Button
        variant="secondary"
        padding="s2"
        accessibilityState={{ expanded: isOpen }}
        onPress={() => setIsOpen(!isOpen)}
      >
        <Text variant="body_semibold" textAlign="center">
          {label} {isOpen ? '▲' : '▼'}
        </Text>
        {override !== undefined && (
          <Text variant="body_semibold" color="primary_main">
            Active: {String(override)}
          </Text>
        )}
      </Button>
      {isOpen &&
        variants.map((variant) => {
          const isActive = variant.key === override;
          return (
            <Button
              key={variant.label}
              variant={isActive ? 'secondary' : 'text'}
              accessibilityState={{ selected: isActive }}
              onPress={() => choose(variant.key)}
            >
              <Text variant="body">{variant.label}</Text>
            </Button>
          );
        })}
    </Box>
  );
}
