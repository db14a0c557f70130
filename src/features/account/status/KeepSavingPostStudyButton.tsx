import { Button, Text } from '@/design-system';
import { useTranslation } from '@/locales';
import { useFlag, useLifecycleManagement, useMemberScopedGraduatedModalStore } from '@/member';
import { track } from '@/reporting';

/** The way on as a graduate. The launch decision of the main screens sees the mark and opens the graduate flow. */
export function KeepSavingPostStudyButton() {
  const { t } = useTranslation();
  const hasGraduates = useFlag('graduates', false);
  const { isMemberExpiring } = useLifecycleManagement();
  const setShowWillBecomeGradModal = useMemberScopedGraduatedModalStore((state) => state.setShowWillBecomeGradModal);
  if (!hasGraduates || !isMemberExpiring) return null;

  function keepSaving() {
    setShowWillBecomeGradModal(true);
    void track('content interaction', {
      eventCategory: 'reverification',
      contentName: 'save post-study',
      contentType: 'button',
      placement: 'id-alert',
      shoppable: 'non-shoppable',
      linkDestination: '',
    });
  }

  return (
    <Button
      variant="secondary"
      minHeight={48}
      borderWidth={2}
      marginTop="s2"
      paddingHorizontal="s4"
      paddingVertical="s2"
      onPress={keepSaving}
    >
      <Text variant="body_semibold" lineHeight={25} textAlign="center" color="black">
        {t('ContentTerms.KeepSavingPostStudyCTA')}
      </Text>
    </Button>
  );
}
