import { Canvas } from '@shopify/react-native-skia';
import { useRef, useState } from 'react';
import { View } from 'react-native';
import { GestureDetector } from 'react-native-gesture-handler';
import { useAnimatedReaction } from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';

import { type BottomSheetHandleRef, Button, useAnnouncement, useHeading } from '@/design-system';
import { useTranslation } from '@/locales';

import { CodeCopyOverlay, CodeErrorOverlay } from '../code/CodeOverlays';
import { useCodeCopy } from '../code/useCodeCopy';
import { useGetCode } from '../code/useGetCode';
import { useIdCustomisationStore } from '../colours/idCustomisationStore';
import type { IdCardLayout } from '../idCardLayout';
import type { CardSide } from '../motion/cardMotion';
import { useCardAction } from '../motion/useCardAction';
import { useCardGestures } from '../motion/useCardGestures';
import { CardActionTouchTarget } from '../photo/CardActionTouchTarget';
import { PhotoMenu } from '../photo/PhotoMenu';
import { useShownPhoto } from '../photo/useShownPhoto';
import { useIdCardAnalytics } from '../useIdCardAnalytics';
import { type IdCardProps, useIdCardProps } from '../useIdCardProps';
import { IdCardScene } from './IdCardScene';
import { useAnimatedColorPalette } from './useAnimatedColorPalette';
import { usePhoto } from './usePhoto';

/** The card as it lives: it turns under the finger, and its back shows the code for tills. */
export function DrawnIdCard({ layout, ...props }: IdCardProps & { layout: IdCardLayout }) {
  const { name, institution, avatar, enableCardFlip = false, enableIntroWiggle = false, isAlone = false } = props;
  const { t } = useTranslation();
  const { badgeProps, expiry, sentence } = useIdCardProps(props);
  const palette = useAnimatedColorPalette(useIdCustomisationStore());
  const motion = useCardGestures({
    ...layout.card,
    enableCardFlip,
    enableIntroWiggle,
    isOnScrollingPage: !isAlone,
  });
  const { cardSide, flipCard } = motion;

  const { avatarPhoto, changePhoto } = useShownPhoto(avatar);
  const photoMenu = useRef<BottomSheetHandleRef>(null);
  const openPhotoMenu = () => photoMenu.current?.present();
  const photo = usePhoto(avatarPhoto);
  const { cardActionGesture, actionOpacity } = useCardAction({
    onCardActionPress: openPhotoMenu,
    cardTap: motion.cardTap,
  });

  const { hasError, getCode, ...code } = useGetCode({ onCodeExpired: () => flipCard('front') });
  const copy = useCodeCopy(code.valueToDisplay, code.displayUntil);
  useIdCardAnalytics({ cardSide, hasCodeError: hasError, value: code.valueToEncode });

  const [side, setSide] = useState<CardSide>('front');
  const showSide = (shown: CardSide) => {
    setSide(shown);
    if (shown === 'back') getCode();
  };
  useAnimatedReaction(
    () => cardSide.value,
    (now, before) => {
      if (before && now !== before) scheduleOnRN(showSide, now);
    },
  );

  // Screen readers see nothing of the drawing.
  const codeSentence = hasError
    ? t('Terms.CouldntLoadYourQuorvexIDCode')
    : `${t('Terms.YourIDCode')}: ${code.valueToDisplay ?? t('AppTerms.Loading')}`;
  const description = side === 'back' ? [codeSentence, name, badgeProps.text].join(', ') : sentence;
  useAnnouncement(side === 'back' ? codeSentence : undefined);
  const heading = useHeading();

  const { canvas } = layout;
  const size = { width: canvas.width, height: canvas.height };
  return (
    // The touch areas count from the left as the drawing does, in every language.
    <View style={[size, { direction: 'ltr' }]}>
      <GestureDetector gesture={motion.cardGesture} touchAction={isAlone ? 'none' : 'pan-y'}>
        <View style={size}>
          <View
            ref={isAlone ? heading : undefined}
            accessible
            accessibilityRole="image"
            accessibilityLabel={description}
          >
            <Canvas style={size}>
              <IdCardScene
                {...{ name, institution, expiry, badgeProps, layout, palette, motion, photo, actionOpacity }}
                code={{
                  ...code,
                  hasError,
                  isAwaited: side === 'back' && !copy.isReady,
                  copyConfirmationText: copy.copyConfirmationText,
                  showCopyConfirmation: copy.showCopyConfirmation,
                  isPressed: copy.isCodeCopyPressed,
                }}
              />
            </Canvas>
          </View>
          {side === 'front' && (
            <CardActionTouchTarget
              hasPhoto={photo !== null}
              layout={layout}
              gesture={cardActionGesture}
              onPress={openPhotoMenu}
            />
          )}
        </View>
      </GestureDetector>
      {side === 'back' && (
        <CodeCopyOverlay
          layout={layout}
          enabled={copy.isReady}
          onPress={copy.handleCodeCopyPress}
          onPressIn={copy.handleCodeCopyPressIn}
          onPressOut={copy.handleCodeCopyPressOut}
        />
      )}
      {side === 'back' && hasError && <CodeErrorOverlay layout={layout} onPress={getCode} />}
      {enableCardFlip && (
        // Nobody sees it, but screen readers pass over what is transparent, or off the screen as the canvas's corner is.
        <Button
          position="absolute"
          start={canvas.horizontalPadding}
          top={canvas.verticalPadding}
          width={1}
          height={1}
          accessibilityLabel="Flip your ID card"
          accessibilityHint="Shows your Quorvex ID QR code"
          onPress={() => flipCard()}
        />
      )}
      <PhotoMenu ref={photoMenu} onChoose={changePhoto} />
    </View>
  );
}
