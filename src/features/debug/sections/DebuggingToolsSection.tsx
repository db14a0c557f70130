import { Box, Text, Toggle } from '@/design-system';
import { useDebugAdsStore } from '@/member';

import { DebugTitle } from '../pieces';

const ToggleRow = ({ label, value, onToggle }: { label: string; value: boolean; onToggle: () => void }) => (
  <Box flexDirection="row" alignItems="center" justifyContent="space-between" gap="s4">
    <Text variant="button_medium" flexShrink={1}>
      {label}
    </Text>
    <Toggle accessibilityLabel={label} value={value} onValueChange={onToggle} />
  </Box>
);

export function DebuggingToolsSection() {
  const { hideContentHelper, showDebugAds, toggleHideContentHelper, toggleDebugAds } = useDebugAdsStore();
  return (
    <>
      <DebugTitle>Debugging tools</DebugTitle>
      <ToggleRow label="Show content info button" value={!hideContentHelper} onToggle={toggleHideContentHelper} />
      <ToggleRow label="Show debug mode for ads" value={showDebugAds} onToggle={toggleDebugAds} />
      <Text variant="body_secondary">When turned on this shows a yellow border around any ad served posts.</Text>
    </>
  );
}
