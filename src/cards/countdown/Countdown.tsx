import { Fragment } from 'react';
import { type SharedValue, useDerivedValue } from 'react-native-reanimated';

import { Box, Text } from '@/design-system';
import { type TextKey, useTranslation } from '@/locales';

import { useExpiresOnText } from '../tags';
import { Segment } from './Segment';
import {
  type CountdownUnit,
  type TimeDifference,
  getFormattedTimeDifferenceValue,
  getTimeDifference,
} from './timeDifference';
import { useAnimatedCountdownTimer } from './useAnimatedCountdownTimer';

const units: { unit: CountdownUnit; label: TextKey }[] = [
  { unit: 'days', label: 'PerkTerms.CountdownTimerDays_ShortForm' },
  { unit: 'hours', label: 'PerkTerms.CountdownTimerHours_ShortForm' },
  { unit: 'minutes', label: 'PerkTerms.CountdownTimerMinutes_ShortForm' },
  { unit: 'seconds', label: 'PerkTerms.CountdownTimerSeconds_ShortForm' },
];

/** Four units fill a line of a small phone. */
const LARGEST_SCALE = 1.3;

type UnitProps = { timeDifference: SharedValue<TimeDifference>; unit: CountdownUnit; label: TextKey };

function Unit({ timeDifference, unit, label }: UnitProps) {
  const { t } = useTranslation();
  const formattedValue = useDerivedValue(() => getFormattedTimeDifferenceValue(timeDifference, unit));
  return (
    <Box alignItems="center" gap="s1">
      <Segment formattedValue={formattedValue} />
      <Text variant="body_medium" color="secondary" maxFontSizeMultiplier={LARGEST_SCALE}>
        {t(label)}
      </Text>
    </Box>
  );
}

/** The time left until a date, counting down to zeros. */
export function Countdown({ endDate }: { endDate: Date | string }) {
  const timeLeft = useAnimatedCountdownTimer(endDate);
  const timeDifference = useDerivedValue(() => getTimeDifference(timeLeft.value));
  const { calculateExpiresOnText } = useExpiresOnText();
  const isReadable = !Number.isNaN(new Date(endDate).getTime());
  return (
    <Box
      accessible
      accessibilityRole="timer"
      accessibilityLabel={isReadable ? calculateExpiresOnText(endDate) : undefined}
      flexDirection="row"
      justifyContent="center"
      gap="s1"
    >
      {units.map((unit, position) => (
        <Fragment key={unit.unit}>
          {position > 0 && (
            <Text variant="body_medium" fontSize={24} lineHeight={24} marginTop="s2" allowFontScaling={false}>
              :
            </Text>
          )}
          <Unit timeDifference={timeDifference} {...unit} />
        </Fragment>
      ))}
    </Box>
  );
}
