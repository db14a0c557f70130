import { BlurView } from 'expo-blur';
import type { PropsWithChildren, RefObject } from 'react';
import { type StyleProp, View, type ViewStyle } from 'react-native';

type Props = PropsWithChildren<{
  /** What lies behind. Without it the background is nearly white. It has to be there already: the phone looks for it once. */
  blurTarget: RefObject<View | null> | undefined;
  style?: StyleProp<ViewStyle>;
}>;

export const Blur = ({ blurTarget, style, children }: Props) =>
  blurTarget ? (
    <BlurView
      blurTarget={blurTarget}
      blurMethod="dimezisBlurViewSdk31Plus"
      // Light enough to read what lies on it, even over a black picture.
      intensity={70}
      tint="systemChromeMaterialLight"
      style={style}
    >
      {children}
    </BlurView>
  ) : (
    <View style={[{ backgroundColor: 'rgba(255, 255, 255, 0.90)' }, style]}>{children}</View>
  );
