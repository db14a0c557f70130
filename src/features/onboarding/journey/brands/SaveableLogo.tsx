import { useRef } from 'react';
import type { ViewStyle } from 'react-native';

import { type SaveButtonHandle, Saveable } from '@/cards';
import { Box, Button, theme } from '@/design-system';

import { BrandLogoFan } from './BrandLogoFan';
import type { Brand } from './useBrands';

const heartCircle: ViewStyle = {
  width: 32,
  height: 32,
  borderRadius: 16,
  backgroundColor: theme.colors.white,
  boxShadow: theme.elevations[2],
};

interface Props {
  brand: Brand;
  size: number;
  logoSize: number;
  heart: Pick<ViewStyle, 'top' | 'end'>;
  trackingPlacement?: string;
}

/** A logo with a heart. A press anywhere on it saves the brand, as if the heart had been pressed. */
export function SaveableLogo({ brand, size, logoSize, heart, trackingPlacement }: Props) {
  const saveButton = useRef<SaveButtonHandle>(null);
  return (
    <Box width={size} height={size}>
      <Saveable
        ref={saveButton}
        type="brand"
        brand={{ id: brand.id, displayName: brand.partner?.displayName }}
        position="top-right"
        style={[heartCircle, heart]}
        trackingPlacement={trackingPlacement}
        disableOptInNotification
      >
        <Button
          testID="category-answer-slider-save-brand-button"
          accessibilityLabel={brand.partner?.displayName}
          throttleWait={0}
          width={size}
          height={size}
          alignItems="center"
          justifyContent="center"
          onPress={() => saveButton.current?.onPress()}
          onPressIn={() => saveButton.current?.onPressIn()}
          onPressOut={() => saveButton.current?.onPressOut()}
        >
          <BrandLogoFan partnerId={brand.id} size={logoSize} />
        </Button>
      </Saveable>
    </Box>
  );
}
