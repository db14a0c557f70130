import {
  BottomSheetBackdrop,
  type BottomSheetBackdropProps,
  type BottomSheetBackgroundProps,
  BottomSheetHandle,
  type BottomSheetHandleProps,
  BottomSheetModal,
  type BottomSheetModalProps,
  BottomSheetScrollView,
  BottomSheetView,
} from '@gorhom/bottom-sheet';
import { useIsFocused } from 'expo-router';
import {
  type PropsWithChildren,
  type ReactNode,
  type Ref,
  useEffect,
  useEffectEvent,
  useImperativeHandle,
  useRef,
} from 'react';
import { Keyboard, Pressable, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { silent } from '../access';
import { useThrottle } from '../controls/useThrottle';
import { useInsets } from '../hooks';
import { theme } from '../theme';
import { CloseButton } from './CloseButton';
import { InFront } from './InFront';

/** Opens the sheet with `present` and closes it with `dismiss`. */
export type BottomSheetHandleRef = Pick<BottomSheetModal, 'present' | 'dismiss'>;

type PassedOn =
  | 'snapPoints'
  | 'maxDynamicContentSize'
  | 'backgroundStyle'
  | 'backgroundComponent'
  | 'handleStyle'
  | 'handleComponent'
  | 'handleIndicatorStyle'
  | 'enableContentPanningGesture';

export type BottomSheetModalComponentProps = Pick<BottomSheetModalProps, PassedOn> & {
  ref?: Ref<BottomSheetHandleRef>;
  children?: ReactNode;
  /** For content that may be higher than the screen. */
  isScrollableContent?: boolean;
  /** A press beside the sheet closes it in any case. */
  onClose?: () => void;
  /** Gets -1 when the sheet has closed. */
  onChange?: (index: number) => void;
  bottomSheetBackdrop?: StyleProp<ViewStyle>;
  bottomSheetViewStyle?: StyleProp<ViewStyle>;
};

// The kit's own ones tell screen readers, in English, of things that can't be done here.
const Background = ({ style, pointerEvents }: BottomSheetBackgroundProps) => (
  <View pointerEvents={pointerEvents} style={[styles.background, style]} />
);
const UNHEARD = {
  accessible: false,
  accessibilityRole: 'none',
  accessibilityLabel: '',
  accessibilityHint: '',
} as const;
const Handle = (props: BottomSheetHandleProps) => <BottomSheetHandle {...props} {...UNHEARD} />;

/** Is there while the sheet is, also on its way up and down. */
function Content({ onBack, isClosable, children }: PropsWithChildren<{ onBack: () => void; isClosable: boolean }>) {
  const content = useRef<View>(null);
  return (
    <InFront content={content} onBack={onBack} isAboveAll>
      <View ref={content}>
        {isClosable && <CloseButton top={0} onPress={onBack} />}
        {children}
      </View>
    </InFront>
  );
}

export function BottomSheetModalComponent({
  ref,
  children,
  isScrollableContent = false,
  onClose,
  onChange,
  bottomSheetBackdrop,
  bottomSheetViewStyle,
  ...sheet
}: BottomSheetModalComponentProps) {
  const { top } = useInsets();
  const { bottom } = useSafeAreaInsets();
  const modal = useRef<BottomSheetModal>(null);
  const rise = useRef<'none' | 'due' | 'unwanted' | 'begun'>('none');

  function present() {
    if (rise.current !== 'begun') rise.current = 'due';
    modal.current?.present();
  }

  /** The kit can't take back a sheet that hasn't begun to rise, and never opens one again that it closed unopened. */
  function close() {
    if (rise.current === 'begun') modal.current?.dismiss();
    else if (rise.current === 'due') rise.current = 'unwanted';
  }

  useImperativeHandle(ref, () => ({ present, dismiss: close }));

  // The sheet lies over all pages, also over the next one.
  const isPageInSight = useIsFocused();
  const leavePage = useEffectEvent(close);
  useEffect(() => {
    if (!isPageInSight) leavePage();
  }, [isPageInSight]);

  const pressBeside = useThrottle(() => {
    onClose?.();
    close();
  });

  function begin() {
    const isUnwanted = rise.current === 'unwanted';
    rise.current = 'begun';
    if (isUnwanted) close();
  }

  // Flat, because the kit reads only the first two styles of a list.
  const contentStyle = StyleSheet.flatten([{ paddingBottom: bottom }, bottomSheetViewStyle]);
  // Without a handle, the content brings a button of its own.
  const content = (
    <Content onBack={close} isClosable={sheet.handleComponent !== null}>
      {children}
    </Content>
  );

  return (
    <BottomSheetModal
      ref={modal}
      enablePanDownToClose
      enableOverDrag
      topInset={top}
      accessible={false}
      accessibilityRole={null}
      accessibilityLabel={null}
      backgroundComponent={Background}
      handleComponent={Handle}
      handleIndicatorStyle={styles.indicator}
      backdropComponent={(props: BottomSheetBackdropProps) => (
        <BottomSheetBackdrop
          {...props}
          appearsOnIndex={0}
          disappearsOnIndex={-1}
          pressBehavior="none" // the kit's own overhears whoever presses longer than half a second
          style={[props.style, bottomSheetBackdrop]}
          {...UNHEARD}
        >
          <Pressable
            {...silent}
            focusable={false}
            tabIndex={-1}
            style={StyleSheet.absoluteFill}
            onPress={pressBeside}
          />
        </BottomSheetBackdrop>
      )}
      onAnimate={begin}
      onChange={(index) => {
        if (index < 0) return;
        begin(); // without motion, the kit tells of the sheet only once it's up
        onChange?.(index);
      }}
      // Closed half-way up, the sheet never changes its index.
      onDismiss={() => {
        rise.current = 'none';
        Keyboard.dismiss();
        onChange?.(-1);
      }}
      {...sheet}
    >
      {isScrollableContent ? (
        <BottomSheetScrollView contentContainerStyle={contentStyle}>{content}</BottomSheetScrollView>
      ) : (
        <BottomSheetView style={contentStyle}>{content}</BottomSheetView>
      )}
    </BottomSheetModal>
  );
}

const styles = StyleSheet.create({
  background: { backgroundColor: theme.colors.white, borderRadius: 16 },
  indicator: { backgroundColor: '#000' },
});
