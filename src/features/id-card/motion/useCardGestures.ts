import { useEffect, useEffectEvent, useRef } from 'react';
import { Gesture } from 'react-native-gesture-handler';
import { Easing, useDerivedValue, useSharedValue, withSequence, withSpring, withTiming } from 'react-native-reanimated';

import { type CardSide, draggedTilt, draggedTurn, flippedTurn, liftOf, releasedTurn, sideOf } from './cardMotion';

const FLIP_SPRING_CONFIG = { damping: 15, stiffness: 100, mass: 1.2 };
const WITHOUT_OVERSHOOT = { overshootClamping: true };

/** How far a finger moves, in points, before it's clear where it wants to go. */
const SCROLL_START = 10;

const WIGGLE_STEPS = 6;
const WIGGLE_STEP_DURATION_MS = 180;
const WIGGLE_AMPLITUDE = 0.16;
const WIGGLE_DECAY = 0.8;
const WIGGLE_SETTLE_DURATION_MS = 220;

const SWINGS = Array.from({ length: WIGGLE_STEPS }, (_, step) => WIGGLE_AMPLITUDE * (-WIGGLE_DECAY) ** step);

interface Options {
  width: number;
  height: number;
  enableCardFlip: boolean;
  enableIntroWiggle: boolean;
  /** A finger that moves up or down first moves the page, not the card. */
  isOnScrollingPage: boolean;
}

/** Shows once that the card can be moved, as soon as it has a size. */
function useIntroWiggle(isWanted: boolean) {
  const introRotateY = useSharedValue(0);
  const hasWiggled = useRef(false);
  const wiggle = useEffectEvent(() => {
    if (hasWiggled.current) return;
    hasWiggled.current = true;
    const swing = { duration: WIGGLE_STEP_DURATION_MS, easing: Easing.inOut(Easing.cubic) };
    const settle = { duration: WIGGLE_SETTLE_DURATION_MS, easing: Easing.out(Easing.cubic) };
    introRotateY.set(withSequence(...SWINGS.map((angle) => withTiming(angle, swing)), withTiming(0, settle)));
  });
  useEffect(() => {
    if (isWanted) wiggle();
  }, [isWanted]);
  return introRotateY;
}

/** Turns and tilts the card under the finger. Nothing of it runs on the script thread while the card moves. */
export function useCardGestures(options: Options) {
  const { width, height, enableCardFlip, enableIntroWiggle, isOnScrollingPage } = options;
  const rotateX = useSharedValue(0);
  const rotateY = useSharedValue(0);
  const savedRotateY = useSharedValue(0);
  const introRotateY = useIntroWiggle(enableIntroWiggle && width > 0 && height > 0);

  const flipCard = (side?: CardSide) => {
    'worklet';
    const target = flippedTurn(rotateY.value, side);
    rotateY.set(withSpring(target, FLIP_SPRING_CONFIG));
    savedRotateY.set(target);
    rotateX.set(withSpring(0));
  };

  const pan = Gesture.Pan()
    .onStart(() => savedRotateY.set(rotateY.value))
    .onUpdate(({ translationX, translationY }) => {
      rotateY.set(draggedTurn(savedRotateY.value, translationX, enableCardFlip));
      rotateX.set(draggedTilt(rotateX.value, translationY));
    })
    .onEnd(({ translationX, velocityX }) => {
      const target = enableCardFlip ? releasedTurn(savedRotateY.value, translationX, velocityX) : 0;
      rotateY.set(withSpring(target, WITHOUT_OVERSHOOT));
    })
    .onFinalize(() => rotateX.set(withSpring(0)));
  if (isOnScrollingPage) pan.activeOffsetX([-SCROLL_START, SCROLL_START]).failOffsetY([-SCROLL_START, SCROLL_START]);

  const tap = Gesture.Tap()
    .maxDistance(SCROLL_START) // a finger that wants to scroll the page is no tap
    .onEnd((_, isTap) => {
      if (isTap && enableCardFlip) flipCard();
    });

  // Exactly edge-on or flat, the canvas would have nothing to divide by.
  const combinedRotateY = useDerivedValue(() => rotateY.value + 0.001 + introRotateY.value);
  const transform = useDerivedValue(() => [
    { translateX: width / 2 },
    { translateY: height / 2 },
    { perspective: 1000 },
    { rotateX: rotateX.value },
    { rotateY: combinedRotateY.value },
    { translateX: -width / 2 },
    { translateY: -height / 2 },
  ]);
  const cardSide = useDerivedValue(() => sideOf(combinedRotateY.value));
  const cardLift = useDerivedValue(() => liftOf(combinedRotateY.value, rotateX.value));

  return {
    cardGesture: Gesture.Exclusive(pan, tap),
    cardTap: tap,
    flipCard,
    transform,
    cardSide,
    frontVisible: useDerivedValue(() => (cardSide.value === 'front' ? 1 : 0)),
    backVisible: useDerivedValue(() => (cardSide.value === 'back' ? 1 : 0)),
    /** Where the light falls on the card. */
    gradientCenter: useDerivedValue(() => ({
      x: width / 2 - Math.sin(combinedRotateY.value) * width,
      y: height / 2 - rotateX.value * height * 1.5,
    })),
    cardShadow: {
      blur: useDerivedValue(() => 10 + 30 * cardLift.value),
      opacity: useDerivedValue(() => 0.3 - 0.2 * cardLift.value),
      offsetX: useDerivedValue(() => -30 * Math.sin(combinedRotateY.value)),
      offsetY: useDerivedValue(() => -100 * rotateX.value),
    },
  };
}

export type CardMotion = ReturnType<typeof useCardGestures>;
export type CardShadow = CardMotion['cardShadow'];
