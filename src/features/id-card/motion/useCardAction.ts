import { Gesture, type TapGesture } from 'react-native-gesture-handler';
import { useSharedValue, withTiming } from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';

interface Options {
  onCardActionPress: () => void;
  /** The tap on the whole card, which waits for this one. */
  cardTap: TapGesture;
}

/** A tap on the member's photo: it dims while it's held, and the action runs once it's bright again. */
export function useCardAction({ onCardActionPress, cardTap }: Options) {
  const actionOpacity = useSharedValue(1);
  const cardActionGesture = Gesture.Tap()
    .blocksExternalGesture(cardTap)
    .onBegin(() => actionOpacity.set(withTiming(0.5)))
    .onFinalize((_, isTap) => {
      actionOpacity.set(
        withTiming(1, undefined, (isComplete) => {
          if (isTap && isComplete) scheduleOnRN(onCardActionPress);
        }),
      );
    });
  return { cardActionGesture, actionOpacity };
}
