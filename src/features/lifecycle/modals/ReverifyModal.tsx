import { useFocusEffect } from 'expo-router';
import { useCallback } from 'react';

import { isSmallDevice } from '@/design-system';
import { Icons } from '@/design-system/icons';
import { useTranslation } from '@/locales';
import { track } from '@/reporting';

import { ChoiceButton } from '../pieces/ChoiceButton';
import { ChoicePanel } from '../pieces/ChoicePanel';
import { GradModal } from '../pieces/GradModal';

interface Props {
  /** Undefined once the status has expired: then there is no way around the choice. */
  daysToExpiry: number | undefined;
  isReverifying: boolean;
  isJoiningNexalume: boolean;
  onReverify: () => void;
  onSavePostStudy: () => void;
  onClose: () => void;
}

export function ReverifyModal({
  daysToExpiry,
  isReverifying,
  isJoiningNexalume,
  onReverify,
  onSavePostStudy,
  onClose,
}: Props) {
  const { t } = useTranslation();
  const isExpired = daysToExpiry === undefined;

  useFocusEffect(
    useCallback(() => {
      void track('content impression', {
        eventCategory: 'reverification',
        contentName: isExpired ? 'Your student status has expired' : 'Your student status is expiring',
        contentType: 'message',
        placement: isExpired ? 'reverify-modal-account-expired' : 'reverify-modal-account-expiring',
        shoppable: 'non-shoppable',
      });
    }, [isExpired]),
  );

  return (
    <GradModal
      header={{
        title: isExpired
          ? t('ContentTerms.StudentStatusExpired')
          : t('ContentTerms.StudentStatusExpiringInXDays', { X: daysToExpiry }),
        color: 'excitement',
        Icon: Icons.ExpiredIcon,
        iconSize: isSmallDevice() ? 26 : 40,
      }}
      onClose={isExpired ? undefined : onClose}
    >
      <ChoicePanel
        title={t('ContentTerms.KeepStudentSavings')}
        text={t('ContentTerms.ReverifyStudentStatusToKeepAccess')}
        Icon={Icons.PiggyCoins}
      >
        <ChoiceButton
          label={t('AccountTerms.AccountReverifyAsStudentCTA')}
          isPrimary
          isBusy={isReverifying}
          onPress={onReverify}
        />
      </ChoicePanel>
      <ChoicePanel
        title={t('ContentTerms.GetPostStudySavings')}
        text={t('ContentTerms.EnjoyPostStudyOffersNextChapter')}
        Icon={Icons.GraduteCoinsIcon}
      >
        <ChoiceButton
          label={t('ContentTerms.KeepSavingPostStudyCTA')}
          isBusy={isJoiningNexalume}
          onPress={onSavePostStudy}
        />
      </ChoicePanel>
    </GradModal>
  );
}
