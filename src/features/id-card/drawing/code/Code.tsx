import { type AnimatedProp, type Color, Group } from '@shopify/react-native-skia';
import { useEffect } from 'react';
import { Easing, useDerivedValue, useSharedValue, withTiming } from 'react-native-reanimated';

import { useTranslation } from '@/locales';

import { Shimmer } from '../pieces/Shimmer';
import { lineOf, useFont } from '../text/font';
import { Text } from '../text/Text';
import { CodeText } from './CodeText';
import { QrCode } from './QrCode';

const QR_SIZE = 64;
const LOGO_AREA_SIZE = 24;
const LABEL_Y = 84;
const CODE_Y = 108;

/** The exchange code as the back of the card draws it. */
export interface CodeDisplayState {
  valueToEncode?: string;
  valueToDisplay?: string;
  displayUntil?: string;
  copyConfirmationText: string;
  showCopyConfirmation: boolean;
  hasError: boolean;
  /** The member looks at the place where it will be. */
  isAwaited: boolean;
  isPressed: boolean;
}

/** Follows a yes or no from 0 to 1 and back. The canvas knows no `useEffectEvent`. */
function useFollowed(isOn: boolean, timing: (isOn: boolean) => Parameters<typeof withTiming>[1]) {
  const value = useSharedValue(isOn ? 1 : 0);
  useEffect(() => value.set(withTiming(isOn ? 1 : 0, timing(isOn))), [isOn, timing, value]);
  return value;
}

const fade = () => ({ duration: 400 });
const press = (isPressed: boolean) => ({ duration: isPressed ? 140 : 180, easing: Easing.out(Easing.cubic) });

/** Placeholders until there is a code, then the code for tills and the same in letters. Its origin is its top middle. */
export function Code({ color, ...code }: CodeDisplayState & { color: AnimatedProp<Color> }) {
  const { t } = useTranslation();
  const label = lineOf(t('Terms.YourIDCode'), useFont({ fontFamily: 'Inter', fontWeight: 'SemiBold', size: 12 }));
  const codeFont = useFont({ fontFamily: 'Inter', fontWeight: 'Medium', size: 16 });

  const { valueToEncode, valueToDisplay = '', displayUntil, isAwaited } = code;
  const shown = useFollowed(Boolean(valueToEncode && displayUntil), fade);
  const held = useFollowed(code.isPressed, press);
  const waitingOpacity = useDerivedValue(() => 1 - shown.value);
  const qrPlace = useDerivedValue(() => [
    { translateY: QR_SIZE / 2 },
    { scale: 1 - 0.05 * held.value },
    { translateX: -QR_SIZE / 2 },
    { translateY: -QR_SIZE / 2 },
  ]);

  return (
    <>
      <Group opacity={waitingOpacity}>
        <Shimmer x={-QR_SIZE / 2} y={0} width={QR_SIZE} height={QR_SIZE} r={8} isMoving={isAwaited} />
        <Shimmer x={-64} y={92} width={128} height={16} r={8} isMoving={isAwaited} />
      </Group>
      <Text line={label} color={color} y={LABEL_Y} isCentred />
      {valueToEncode && displayUntil && (
        <Group opacity={shown}>
          <Group transform={qrPlace}>
            <QrCode value={valueToEncode} size={QR_SIZE} color={color} logoAreaSize={LOGO_AREA_SIZE} />
          </Group>
          <CodeText
            code={code.showCopyConfirmation ? code.copyConfirmationText : valueToDisplay}
            font={codeFont}
            color={color}
            y={CODE_Y}
          />
        </Group>
      )}
    </>
  );
}
