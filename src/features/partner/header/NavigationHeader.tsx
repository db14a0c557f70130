import type { RefObject } from 'react';
import { type View, useWindowDimensions } from 'react-native';
import { FadeIn } from 'react-native-reanimated';

import { AnimatedBox, Box, Button, IMAGE_ASPECT_RATIO, Image, Text, theme, useInsets } from '@/design-system';
import { Icons } from '@/design-system/icons';
import { useTranslation } from '@/locales';
import { BackButton, goBackOrHome } from '@/navigation';

import { Blur } from './Blur';
import type { HeaderState } from './useNavigationHeaderState';

const TITLE_COLOR = theme.textVariants.header_title.color;

interface Props {
  state: HeaderState;
  title?: string;
  /** The cover's picture. */
  imageUrl?: string;
  blurTarget: RefObject<View | null> | undefined;
}

/** Lies over the page: a reflection of the cover at its top, a title bar further down. */
export function NavigationHeader({ state, title, imageUrl, blurTarget }: Props) {
  const { t } = useTranslation();
  const { width } = useWindowDimensions();
  const { top } = useInsets();
  return (
    <Box position="absolute" top={0} zIndex={1} width="100%" pointerEvents="box-none">
      <Box minHeight={top} overflow="hidden">
        {state === 'transparent-mirror' && (
          <Image
            source={imageUrl ? { uri: imageUrl } : undefined}
            blurRadius={40}
            style={{
              position: 'absolute',
              bottom: 0,
              width,
              height: Math.floor(width / IMAGE_ASPECT_RATIO),
              transform: [{ scaleY: -1 }],
            }}
          />
        )}
        <Blur blurTarget={blurTarget} style={{ flexGrow: 1 }}>
          {state === 'visible' && (
            <Box style={{ paddingTop: top }}>
              <Box flexDirection="row" alignItems="center" justifyContent="center" paddingVertical="s2" minHeight={40}>
                {/* Takes the place of the one over the cover at once: nobody can press, or reach, what still fades in. */}
                <Box position="absolute" start={theme.spacing.s4}>
                  <BackButton tintColor={theme.colors[TITLE_COLOR]} />
                </Box>
                <AnimatedBox entering={FadeIn.duration(500)} marginHorizontal="s16" flexShrink={1}>
                  <Text variant="header_title" numberOfLines={1}>
                    {title}
                  </Text>
                </AnimatedBox>
              </Box>
            </Box>
          )}
        </Blur>
      </Box>
      {state !== 'visible' && (
        <Box position="absolute" top={top} padding="s4" pointerEvents="box-none">
          <Button
            accessibilityLabel={t('ActionTerms.Back')}
            width={40}
            height={40}
            borderRadius={30}
            alignItems="center"
            justifyContent="center"
            backgroundColor="black_40"
            onPress={goBackOrHome}
          >
            <Icons.ChevronLeftIcon color={theme.colors.white} width={24} height={20} />
          </Button>
        </Box>
      )}
    </Box>
  );
}
