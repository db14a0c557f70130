import { Button, Text } from '@/design-system';
import { useTranslation } from '@/locales';
import { useLifecycleManagement } from '@/member';

import { type MemberStatus, type StatusAction, statusAction } from './statusAction';

type Props = MemberStatus & { onPress: (action: StatusAction) => void };

/** What the member can do about their status; nothing when there is no need. */
export function ReverifyButton({ onPress, ...status }: Props) {
  const { t } = useTranslation();
  const { isMemberExpiring } = useLifecycleManagement();
  const offer = statusAction(status, isMemberExpiring);
  if (!offer) return null;
  const isQuiet = status.isGraduate || status.willBecomeGraduate;
  return (
    <Button
      {...(isQuiet ? { variant: 'secondary', minHeight: 48, borderWidth: 2 } : { variant: 'primary' })}
      marginTop="s6"
      paddingHorizontal="s4"
      paddingVertical="s2"
      onPress={() => onPress(offer.action)}
    >
      <Text variant="body_semibold" lineHeight={25} textAlign="center" color={isQuiet ? 'black' : 'white'}>
        {t(offer.label)}
      </Text>
    </Button>
  );
}
