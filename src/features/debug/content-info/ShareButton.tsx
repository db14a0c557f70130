import { useEffect, useState } from 'react';
import Animated, { FadeIn, FadeOut } from 'react-native-reanimated';

import { Button, Text, theme } from '@/design-system';
import { Icons } from '@/design-system/icons';
import { Logger } from '@/logging';
import { clipboard } from '@/platform/clipboard';

import type { DiagnosticsData } from './context';
import { useDiagnosticsPayload } from './useDiagnosticsPayload';

const FADE_MS = 150;
const COPIED_DISPLAY_MS = 1500;

const { white } = theme.colors;
const row = { flexDirection: 'row', alignItems: 'center', justifyContent: 'center', gap: theme.spacing.s2 } as const;

/** Copies all that is known of the content, for a report. */
export function ShareButton({ data }: { data: DiagnosticsData }) {
  const { buildPayload } = useDiagnosticsPayload();
  const [copied, setCopied] = useState(false);

  useEffect(() => {
    if (!copied) return undefined;
    const timer = setTimeout(() => setCopied(false), COPIED_DISPLAY_MS + 2 * FADE_MS);
    return () => clearTimeout(timer);
  }, [copied]);

  async function share() {
    try {
      await clipboard.copy(buildPayload(data));
      setCopied(true);
    } catch (error) {
      Logger.error('ShareButton', 'The details were not copied', error);
    }
  }

  return (
    <Button variant="secondary_filled" onPress={() => void share()}>
      <Animated.View
        key={String(copied)}
        entering={FadeIn.delay(FADE_MS).duration(FADE_MS)}
        exiting={FadeOut.duration(FADE_MS)}
        style={row}
      >
        {copied ? (
          <Icons.CheckIcon color={white} width={16} height={16} />
        ) : (
          <Icons.CopyPaste color={white} width={24} height={24} />
        )}
        <Text variant="button_medium" color="white">
          {copied ? 'Copied' : 'Share details'}
        </Text>
      </Animated.View>
    </Button>
  );
}
