import type { Href } from 'expo-router';

import { useMemberScopedGraduatedModalStore } from '@/member';
import { WebView } from '@/navigation';

interface Props {
  uri: string;
  title: string;
  onComplete: (redirect?: Href) => void;
  /** Lets the questions about an expiring status start over. */
  resetLifecycleManagementOnComplete?: boolean;
}

/** Shows the verification pages inside the app, until the member or the page closes them. */
export function V5WebViewWithTitle({ uri, title, onComplete, resetLifecycleManagementOnComplete = false }: Props) {
  function complete(redirect?: Href) {
    if (resetLifecycleManagementOnComplete) useMemberScopedGraduatedModalStore.getState().clear();
    onComplete(redirect);
  }
  return <WebView uri={uri} title={title} headerRight="close" onComplete={complete} onRoute={complete} />;
}
