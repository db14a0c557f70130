import { Stack, useLocalSearchParams } from 'expo-router';
import { ScrollView } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { refetchMissing } from '@/data';
import { Box, CentredPage, Spinner, UnreachableNotice, theme } from '@/design-system';
import { useApplePayInvoker } from '@/features/wallet';
import { PageNotFound, useGetScreenOptions } from '@/navigation';
import { track } from '@/reporting';

import { Block } from './blocks/Block';
import type { SelfHostedPage } from './page/selfHostedPage';
import { useSelfHostedScreenConfig } from './page/useSelfHostedScreenConfig';
import { useButtonAction } from './useButtonAction';

const transformBackgroundColorToArcFill = (color: string | undefined) =>
  color?.startsWith('#') ? color : 'background_default';

function PageContent({ config, contentBlocks, footerBlock }: SelfHostedPage) {
  const { bottom } = useSafeAreaInsets();
  const { launchAndMonitorApplePay } = useApplePayInvoker();
  const handleButtonPress = useButtonAction();
  const { backgroundColour } = config;

  function launchApplePay() {
    void track('basic content interaction', {
      contentName: 'set up apple pay',
      contentType: 'button',
      linkDestination: '',
    });
    launchAndMonitorApplePay();
  }

  const page = {
    arcFill: transformBackgroundColorToArcFill(backgroundColour),
    ground: backgroundColour,
    onLaunchApplePay: launchApplePay,
    onPressButton: handleButtonPress,
  };
  const footer = footerBlock[0];
  return (
    <Box flex={1} style={{ paddingBottom: bottom }}>
      {contentBlocks.length > 0 ? (
        <ScrollView contentContainerStyle={{ gap: theme.spacing.s3 }}>
          {contentBlocks.map((block, index) => (
            <Block key={index} block={block} {...page} />
          ))}
        </ScrollView>
      ) : (
        <PageNotFound />
      )}
      {footer && (
        <Box paddingVertical="s4">
          <Block block={footer} {...page} />
        </Box>
      )}
    </Box>
  );
}

/** A simple page that editors made, such as a step of the wallet campaign. */
export function SelfHostedScreen() {
  const { config: page, stage } = useSelfHostedScreenConfig(useLocalSearchParams<'/self-hosted/[collection]/[slug]'>());
  const { generateVisibleHeaderScreenOptions } = useGetScreenOptions();
  const { headerColour, backgroundColour } = page?.config ?? {};
  return (
    <>
      {backgroundColour && (
        <Stack.Screen
          options={{
            ...generateVisibleHeaderScreenOptions({ backgroundColor: headerColour }),
            contentStyle: { backgroundColor: backgroundColour },
          }}
        />
      )}
      {page && <PageContent {...page} />}
      {stage === 'loading' && <Spinner />}
      {stage === 'unreachable' && (
        <CentredPage>
          <UnreachableNotice onRetry={refetchMissing} />
        </CentredPage>
      )}
      {!page && (stage === 'there' || stage === 'off') && <PageNotFound />}
    </>
  );
}
