import { router } from 'expo-router';
import { useRef, useState } from 'react';
import { ReduceMotion, useSharedValue, withDelay, withSequence, withTiming } from 'react-native-reanimated';

import { Box, announce, theme } from '@/design-system';
import { Icons } from '@/design-system/icons';
import { useTranslation } from '@/locales';
import { Logger } from '@/logging';
import { clipboard } from '@/platform/clipboard';

import { ACTION_TEXTS, type BenefitAccessView, SMALL_PROBLEM } from '../access/accessView';
import type { InteractionType } from '../access/usePerkAccessAnalytics';
import { usePushAccessUrl } from '../access/usePushAccessUrl';
import { AccessTextLine } from './AccessTextLine';
import { AnimatedPrimaryButton, type PrimaryButtonHandle } from './AnimatedPrimaryButton';
import { CodeToCopy } from './CodeToCopy';
import { CodeToShow } from './CodeToShow';
import { DashedLine } from './DashedLine';
import { Problem } from './Problem';
import { RenewCodePrompt } from './RenewCodePrompt';

const fade = (to: number) => withTiming(to, { duration: 300 });

/** The tick stays for a second also where motion is reduced. */
const showTick = () => withSequence(ReduceMotion.Never, fade(1), withDelay(1000, fade(0), ReduceMotion.Never));

/** Shows keyboard users where they are: around the button, the code's frame would cut it off. */
const FOCUS_INSIDE = { outlineOffset: -6, outlineColor: theme.colors.white };

interface Props {
  access: Exclude<BenefitAccessView, { type: 'loading' | 'error' | 'expired' }>;
  /** The member has asked for another code in vain, and sees the one from before. */
  hasNewCodeFailed: boolean;
  /** What editors want to happen with this benefit. */
  customAction: string | undefined;
  host: string;
  /** Comes before the action itself. */
  onPrimaryActionPressed: (interaction: InteractionType) => void;
  onForceNew: () => void;
}

/** What the member got, with the one button that puts it to use. */
export function BenefitAction({
  access,
  hasNewCodeFailed,
  customAction,
  host,
  onPrimaryActionPressed,
  onForceNew,
}: Props) {
  const { t } = useTranslation();
  const button = useRef<PrimaryButtonHandle>(null);
  const copied = useSharedValue(0);
  const showFailure = () => button.current?.triggerError();
  const pushAccessUrl = usePushAccessUrl({ host, onError: showFailure });

  const code = 'code' in access ? access.code : undefined;
  const buttonText = t(ACTION_TEXTS[access.type]);

  async function copyAndOpen(code: string, url: string | null | undefined) {
    onPrimaryActionPressed('copy and use now');
    try {
      await clipboard.copy(code);
    } catch (error) {
      Logger.error('BenefitAction', 'Error copying code', error);
      copied.set(0); // The tick of an earlier copy may still be there.
      showFailure();
      return;
    }
    copied.set(showTick());
    announce(t('Terms.Copied'));
    await pushAccessUrl(url);
  }

  function startShopping(url: string | null | undefined) {
    onPrimaryActionPressed('activate discount');
    void pushAccessUrl(url, customAction === 'open-in-app');
  }

  function showCard() {
    onPrimaryActionPressed('show quorvex id');
    router.push('/id-card-modal');
  }

  function drawAction() {
    switch (access.type) {
      case 'redeemable': {
        const { code, url } = access;
        return (
          <CodeToCopy code={code.value} copied={copied}>
            <AnimatedPrimaryButton
              ref={button}
              IconOfAction={Icons.CopyPaste}
              text={buttonText}
              style={FOCUS_INSIDE}
              onPress={() => void copyAndOpen(code.value, url)}
            />
          </CodeToCopy>
        );
      }
      case 'activatable':
        return (
          <AnimatedPrimaryButton
            ref={button}
            IconOfAction={Icons.BasketIcon}
            text={buttonText}
            onPress={() => startShopping(access.url)}
          />
        );
      case 'quorvexId':
        return (
          <>
            {access.code?.value && <CodeToShow {...access.code} />}
            <AnimatedPrimaryButton IconOfAction={Icons.ProfileIcon} text={buttonText} onPress={showCard} />
          </>
        );
    }
  }

  const { actionAdditionalInfo, actionsInstructions } = access.terms;
  // Above the button if it's there from the start. Later it would push the button away from the finger.
  const [isInfoAbove] = useState(Boolean(actionAdditionalInfo));
  const info = <AccessTextLine text={actionAdditionalInfo} host={host} variant="body_small" color="secondary" />;
  return (
    <Box testID="benefit-action" gap="s4">
      {isInfoAbove && info}
      {drawAction()}
      {!isInfoAbove && info}
      <AccessTextLine text={actionsInstructions} host={host} variant="body_small" color="secondary" />
      {hasNewCodeFailed && <Problem terms={SMALL_PROBLEM} host={host} />}
      {code?.canReissue && <RenewCodePrompt canReissueOn={code.canReissueOn} onPress={onForceNew} />}
      <DashedLine />
    </Box>
  );
}
