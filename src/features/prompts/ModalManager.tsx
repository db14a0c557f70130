import { useMemberScopedModalStore } from '@/member';

import { NotificationOptInModal } from './NotificationOptInModal';
import { SignInModal } from './SignInModal';
import { ReverifyModal, VerifyModal } from './VerificationModals';

/** Shows the prompt that a feature has opened, above all main screens. */
export function ModalManager() {
  const modal = useMemberScopedModalStore((state) => state.modal);
  switch (modal) {
    case 'sign-in':
      return <SignInModal />;
    case 'verify':
      return <VerifyModal />;
    case 'reverify':
      return <ReverifyModal />;
    case 'notification-opt-in':
      return <NotificationOptInModal />;
    default:
      return null;
  }
}
