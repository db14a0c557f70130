import { calculateUTCTimespanUnitsFromNow } from '@/data';
import { Button, Text, useNow } from '@/design-system';
import { durationText, useTranslation } from '@/locales';

const UNITS = ['days', 'hours', 'minutes'] as const;

interface Props {
  /** From when the member may have another code. */
  canReissueOn: string | null;
  onPress: () => void;
}

function Prompt({ canReissueOn, onPress }: Props & { canReissueOn: string }) {
  const { t } = useTranslation();
  const left = calculateUTCTimespanUnitsFromNow(canReissueOn, useNow());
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
  return <Prompt canReissueOn={canReissueOn} onPress={onPress} />;
}
