import { Box, Button, theme } from '@/design-system';
import { Icons } from '@/design-system/icons';

import { type IdCardSwatch, isSameSwatch } from '../colours/swatches';

interface SwatchProps {
  swatch: IdCardSwatch;
  selected: boolean;
  onPress: (swatch: IdCardSwatch) => void;
}

function Swatch({ swatch, selected, onPress }: SwatchProps) {
  const { background, accent } = swatch.front;
  return (
    <Box margin="s2">
      <Button
        width={64}
        height={64}
        borderRadius={16}
        overflow="hidden"
        style={{ backgroundColor: background }}
        accessibilityLabel={`${background} ${accent}`}
        accessibilityState={{ selected }}
        onPress={() => onPress(swatch)}
      >
        <Box position="absolute" top={0} start={-7}>
          <Icons.Opportunity color={accent} width={40} height={40} />
        </Box>
        <Box position="absolute" bottom={0} end={0}>
          <Icons.Community color={accent} width={32} height={32} />
        </Box>
      </Button>
      {selected && (
        <Box
          position="absolute"
          top={0}
          end={0}
          width={24}
          height={24}
          borderRadius={12}
          alignItems="center"
          justifyContent="center"
          backgroundColor="accent_primary"
        >
          <Icons.TickContainedIcon color={theme.colors.black} width={17} height={17} />
        </Box>
      )}
    </Box>
  );
}

interface Props {
  colorSwatches: IdCardSwatch[];
  selectedSwatch: IdCardSwatch;
  onSelect: (swatch: IdCardSwatch) => void;
}

export const Swatches = ({ colorSwatches, selectedSwatch, onSelect }: Props) => (
  <Box flexDirection="row" flexWrap="wrap" justifyContent="space-between">
    {colorSwatches.map((swatch) => (
      <Swatch
        key={`${swatch.front.background}-${swatch.front.accent}`}
        swatch={swatch}
        selected={isSameSwatch(swatch, selectedSwatch)}
        onPress={onSelect}
      />
    ))}
  </Box>
);
