import { calculateUTCTimespanUnitsFromNow } from '@/data';
import { Button, Text } from '@/design-system';
import { durationText, useTranslation } from '@/locales';

const UNITS = ['days', 'hours', 'minutes'] as const;

interface Props {
  /** From when the member may have another code. */
  canReissueOn: string | null;
  onPress: () => void;
}

export function RenewCodePrompt({ canReissueOn, onPress }: Props) {
  const { t } = useTranslation();
  if (!canReissueOn || Number.isNaN(Date.parse(canReissueOn))) return null;

  const left = calculateUTCTimespanUnitsFromNow(canReissueOn);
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
