import { useEffect, useState } from 'react';

import { calculateUTCTimespanUnitsFromNow } from '@/data';
import { Button, Text } from '@/design-system';
import { durationText, useTranslation } from '@/locales';

const UNITS = ['days', 'hours', 'minutes'] as const;
const MINUTE_MS = 60_000;

/** Counts down, for a card that stays open. */
function useTimeLeft(date: string) {
  const [left, setLeft] = useState(() => calculateUTCTimespanUnitsFromNow(date));
  useEffect(() => {
    const timer = setInterval(() => setLeft(calculateUTCTimespanUnitsFromNow(date)), MINUTE_MS);
    return () => clearInterval(timer);
  }, [date]);
  return left;
}

interface Props {
  /** From when the member may have another code. */
  canReissueOn: string | null;
  onPress: () => void;
}

function Prompt({ canReissueOn, onPress }: Props & { canReissueOn: string }) {
  const { t } = useTranslation();
  const left = useTimeLeft(canReissueOn);
  const unit = UNITS.find((name) => left[name] >= 1);
  if (unit) {
    const duration = durationText(t, unit, left[unit]);
    return (
      <Text variant="body_small" color="secondary" textAlign="center">
        {t('PerkTerms.GetNewCode')} - {t('PerkTerms.CodeReissueWaitInstruction', { duration })}
      </Text>
    );
  }
  return (
    <Button variant="secondary" onPress={onPress}>
      <Text variant="body_semibold" color="secondary">
        {t('PerkTerms.GetNewCode')}
      </Text>
    </Button>
  );
}

export function RenewCodePrompt({ canReissueOn, onPress }: Props) {
  if (!canReissueOn || Number.isNaN(Date.parse(canReissueOn))) return null;
  return <Prompt key={canReissueOn} canReissueOn={canReissueOn} onPress={onPress} />;
}
