import { useEffect } from 'react';

import { Button, Text } from '@/design-system';
import { Icons } from '@/design-system/icons';
import { useTranslation } from '@/locales';
import { track } from '@/reporting';

import { GradModal } from '../pieces/GradModal';

interface Props {
  /** The member can't join; otherwise a service or the network has failed them. */
  isRefused: boolean;
  onClose: () => void;
  handleContactUs: () => void;
}

export function GraduateError({ isRefused, onClose, handleContactUs }: Props) {
  const { t } = useTranslation();

  useEffect(() => {
    void track('content impression', {
      eventCategory: 'nexalume',
      contentName: isRefused ? 'Status not verified' : 'Something went wrong',
      contentType: 'message',
      placement: 'graduate-conversion-error-modal',
      shoppable: 'non-shoppable',
    });
  }, [isRefused]);

  return (
    <GradModal
      header={{
        title: t(isRefused ? 'AppTerms.GraduateError_StatusNotVerified' : 'ErrorTerms.SomethingWentWrong'),
        color: 'background_secondary',
        Icon: Icons.SadFaceIcon,
        iconSize: 40,
      }}
      color="background_secondary"
      onClose={onClose}
    >
      {isRefused && (
        <>
          <Text textAlign="center">{t('AppTerms.GraduateError_StatusNotEligible')}</Text>
          <Text textAlign="center">{t('AppTerms.GraduateError_ReachOutToSupport')}</Text>
        </>
      )}
      <Button variant="secondary_filled" minHeight={44} onPress={handleContactUs}>
        {t('ActionTerms.ContactUs')}
      </Button>
    </GradModal>
  );
}
