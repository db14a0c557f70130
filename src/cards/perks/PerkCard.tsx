import type { ReactElement } from 'react';
import type { DimensionValue } from 'react-native';

import {
  Box,
  Button,
  Card,
  IMAGE_SIZES,
  Image,
  Tag,
  type TagProps,
  Text,
  theme,
  useFontScale,
  useHasLargeLetters,
} from '@/design-system';
import { useTranslation } from '@/locales';

import { LoadingLines } from '../LoadingLines';
import { useDebugAdsBorder } from '../useDebugAdsBorder';
import { useLines } from '../useLines';
import { PerkText } from './PerkText';

export const TILE_WIDTH = 175;
/** At the default width and the usual size of letters. */
export const TILE_HEIGHT = { default: 272, compact: 210 } as const;

const PICTURE_RATIO = 4 / 3;

const { elevations, spacing } = theme;

export type PerkCardProps = {
  imageUrl?: string;
  /** The brand's name. */
  title?: string;
  /** The benefit's name; absent while it's loading, as the brand's. */
  text?: string | ReactElement;
  /** Lies on the picture, or takes its place. */
  partnerLogoUrl?: string;
  tag?: TagProps;
  variant?: keyof typeof TILE_HEIGHT;
  width?: DimensionValue;
  discloseAdvert?: boolean;
  /** Whether the content is marked as an advert, when it comes from the ad server. */
  debugAds?: boolean;
  onPress?: () => void;
  testID?: string;
};

function AdvertTag() {
  const { t } = useTranslation();
  return (
    <Box
      position="absolute"
      top={spacing.s2}
      start={spacing.s2}
      paddingHorizontal="s1"
      borderRadius={8}
      backgroundColor="white"
    >
      <Text variant="body_small_medium" color="secondary">
        {t('SANTerms.AdvertDisclosureTag')}
      </Text>
    </Box>
  );
}

function LogoBadge({ logoUrl, bottom }: { logoUrl?: string; bottom: number }) {
  return (
    <Box
      position="absolute"
      end={spacing.s2}
      bottom={bottom}
      width={54}
      height={54}
      borderRadius={8}
      overflow="hidden"
      backgroundColor="white"
      style={{ boxShadow: elevations[1] }}
    >
      <Image
        source={logoUrl ? { uri: logoUrl, width: IMAGE_SIZES.small3x } : undefined}
        placeholder={{ preset: 'white' }}
        contentFit="contain"
        style={{ width: '100%', height: '100%' }}
      />
    </Box>
  );
}

export function PerkCard({
  imageUrl,
  title,
  text,
  partnerLogoUrl,
  tag,
  variant = 'default',
  width = TILE_WIDTH,
  discloseAdvert = false,
  debugAds,
  onPress,
  testID,
}: PerkCardProps) {
  const border = useDebugAdsBorder(debugAds, 13);
  const fontScale = useFontScale();
  const lines = useLines();
  const hasLargeLetters = useHasLargeLetters();
  const textHeight = TILE_HEIGHT[variant] - TILE_WIDTH / PICTURE_RATIO;
  const isLogoShownLarge = !imageUrl && Boolean(partnerLogoUrl);
  const pictureUrl = imageUrl || partnerLogoUrl;
  return (
    <Button testID={testID} onPress={onPress} flexGrow={1} borderRadius={8} style={border}>
      <Card width={width} flexGrow={1}>
        <Card.Media
          aspectRatio={PICTURE_RATIO}
          source={pictureUrl ? { uri: pictureUrl, width: IMAGE_SIZES.medium3x } : undefined}
          contentFit={isLogoShownLarge ? 'contain' : 'cover'}
          // Above the texts, into which the badge hangs.
          zIndex={1}
        >
          {discloseAdvert && <AdvertTag />}
          {!isLogoShownLarge && (
            <LogoBadge logoUrl={partnerLogoUrl} bottom={spacing[variant === 'compact' ? 's2' : '-s4']} />
          )}
        </Card.Media>
        <Card.Content
          flex={undefined}
          flexGrow={1}
          minHeight={textHeight * fontScale}
          // The heart lies beside a tag, or else on a line of its own.
          paddingBottom={variant === 'compact' || (tag && !hasLargeLetters) ? 's2' : 's9'}
        >
          {title === undefined && text === undefined && <LoadingLines />}
          {Boolean(title) && (
            <Text variant="body_medium" color="secondary" numberOfLines={lines(1)}>
              {title}
            </Text>
          )}
          {Boolean(text) && <PerkText text={text ?? ''} />}
          {tag && (
            <Box flexDirection="row" justifyContent="space-between" alignItems="flex-end" style={{ marginTop: 'auto' }}>
              <Tag {...tag} />
            </Box>
          )}
        </Card.Content>
      </Card>
    </Button>
  );
}
