import { router, useFocusEffect, useLocalSearchParams } from 'expo-router';
import { useCallback, useEffect, useState } from 'react';

import { WEB_BASE_URL } from '@/config';
import { Box } from '@/design-system';
import { openOutside, webViewHref } from '@/links';
import { useTranslation } from '@/locales';
import { getDaysToExpiry, useGetMemberAccount, useMemberScopedGraduatedModalStore } from '@/member';
import { DismissToRedirect } from '@/navigation';
import { track } from '@/reporting';

import { useActiveGraduateModal } from './decision/useActiveGraduateModal';
import { useJoinNexalume } from './joining/useJoinNexalume';
import { GraduateError } from './modals/GraduateError';
import { GraduateModal } from './modals/GraduateModal';
import { ReverifyModal } from './modals/ReverifyModal';
import { GraduateFakeDoorModal } from './paid-plan-test/GraduateFakeDoorModal';
import { useReverification } from './useReverification';

const trackPress = (contentName: string, details: Record<string, string>) =>
  void track('content interaction', {
    contentName,
    contentType: 'button',
    shoppable: 'non-shoppable',
    linkDestination: '',
    ...details,
  });

function contactUs() {
  openOutside(`${WEB_BASE_URL}/support`);
  trackPress('contact-us', { placement: 'graduate-conversion-error-modal' });
}

/** Opens a web page above the flow, which must not be left before the member has come back. */
function useAboutNexalume() {
  const { t } = useTranslation();
  const [isOpening, setIsOpening] = useState(false);
  useFocusEffect(useCallback(() => () => setIsOpening(false), []));

  function open() {
    setIsOpening(true);
    router.push(webViewHref(`${WEB_BASE_URL}/graduate/download`, { title: t('ActionTerms.AboutNexalume') }));
  }
  return { open, isOpening };
}

/** Takes a member through the end of their student status, one question at a time. */
export function GraduateFlowScreen() {
  const { returnHref } = useLocalSearchParams<'/graduate-flow'>();
  const { data: account, refetch: refetchAccount } = useGetMemberAccount();
  const store = useMemberScopedGraduatedModalStore();
  const { setLastSeenReverifyModalDate } = store;
  const [hasDismissedReverifyModal, setHasDismissedReverifyModal] = useState(false);
  const { reverify, isReverifying, hasReverified } = useReverification(returnHref);
  const { join, isJoining, failure, closeError } = useJoinNexalume();
  const aboutNexalume = useAboutNexalume();

  const next = useActiveGraduateModal({ hasDismissedReverifyModal, joinNexalumeFailed: failure !== undefined });
  const kind = hasReverified ? 'dismiss' : next;
  const isExpired = account?.state === 'Expired';
  const reverification = {
    eventCategory: 'reverification',
    placement: isExpired ? 'reverify-modal-account-expired' : 'reverify-modal-account-expiring',
  };

  useEffect(() => {
    if (kind === 'reverify') setLastSeenReverifyModalDate(new Date().toISOString());
  }, [kind, setLastSeenReverifyModalDate]);

  function savePostStudy() {
    if (isJoining) return;
    if (isExpired) void join();
    else {
      store.setShowWillBecomeGradModal(true);
      store.setExpiryAlertsDisabled(true);
    }
    trackPress('save post-study', reverification);
  }

  function closeWillGraduate() {
    store.setShowWillBecomeGradModal(false);
    store.setExpiryAlertsDisabled(true);
  }

  function exploreNexalume(placement: string) {
    aboutNexalume.open();
    store.setHasSeenGraduatedModal(true);
    closeWillGraduate();
    trackPress('explore nexalume', { eventCategory: 'nexalume', placement });
  }

  function content() {
    switch (kind) {
      case 'dismiss':
        return null;
      case 'error':
        return <GraduateError isRefused={failure === 'refused'} onClose={closeError} handleContactUs={contactUs} />;
      case 'reverify':
        return (
          <ReverifyModal
            daysToExpiry={isExpired ? undefined : getDaysToExpiry(account?.expires)}
            isReverifying={isReverifying}
            isJoiningNexalume={isJoining}
            onReverify={() => {
              reverify();
              trackPress('reverify as student', { ...reverification, linkDestination: '/verify' });
            }}
            onSavePostStudy={savePostStudy}
            onClose={() => {
              setHasDismissedReverifyModal(true);
              trackPress('reverify-dismiss', { placement: 'modal' });
            }}
          />
        );
      case 'graduate-fake-door':
        return (
          <GraduateFakeDoorModal
            isGraduate={account?.isGraduate === true}
            isReverifying={isReverifying}
            onReverify={reverify}
          />
        );
      case 'isGraduate':
        return (
          <GraduateModal
            variant="isGraduate"
            onClose={() => {
              store.setHasSeenGraduatedModal(true);
              void refetchAccount();
            }}
            onAboutNexalume={exploreNexalume}
          />
        );
      case 'willGraduate':
        return <GraduateModal variant="willGraduate" onClose={closeWillGraduate} onAboutNexalume={exploreNexalume} />;
    }
  }

  if (kind === 'dismiss' && !aboutNexalume.isOpening) return <DismissToRedirect href={returnHref || '/'} />;
  return (
    <Box flex={1} backgroundColor="background_default">
      {content()}
    </Box>
  );
}
