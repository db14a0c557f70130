import { useFocusEffect } from 'expo-router';
import { useCallback } from 'react';

import { Box, Text, theme, useNow } from '@/design-system';
import { Icons } from '@/design-system/icons';
import { useTranslation } from '@/locales';
import { getDaysTillDate, useLifecycleManagement, useMemberScopedGraduatedModalStore } from '@/member';
import { getScreenName, track } from '@/reporting';

const reportSeen = () =>
  void track('content impression', {
    contentName: 'Your student status is expiring',
    contentType: 'message',
    eventCategory: 'reverification',
    placement: 'id-alert',
    shoppable: 'non-shoppable',
    screenName: getScreenName('/my-quorvex'),
  });

/** Says when the status ends, and what comes then. */
export function ExpiringSoonText({ expiry }: { expiry: string }) {
  const { t } = useTranslation();
  const { isMemberExpiring } = useLifecycleManagement();
  const now = useNow();
  const willBecomeGraduate = useMemberScopedGraduatedModalStore((state) => state.expiryAlertsDisabled);

  useFocusEffect(
    useCallback(() => {
      if (isMemberExpiring) reportSeen();
    }, [isMemberExpiring]),
  );

  if (!isMemberExpiring) return null;
  return (
    <Box flexDirection="row" alignItems="center" gap="s2" paddingTop="s6">
      <Box
        width={36}
        height={36}
        borderRadius={18}
        alignItems="center"
        justifyContent="center"
        backgroundColor={willBecomeGraduate ? 'brand_acid_green' : 'excitement'}
      >
        {willBecomeGraduate ? (
          <Icons.InfoIcon color={theme.colors.silver_dark} width={19} height={20} />
        ) : (
          <Icons.ExpiredIcon color={theme.colors.nero} width={19} height={20} />
        )}
      </Box>
      <Text variant="body_large_semibold" fontSize={16} color="silver_dark" flex={1}>
        {willBecomeGraduate
          ? t('ContentTerms.WillAutomaticallyBecomeGradOnceStudentExpiry')
          : t('ContentTerms.StudentStatusExpiringInXDays', { X: Math.max(0, getDaysTillDate(expiry, now)) })}
      </Text>
    </Box>
  );
}
