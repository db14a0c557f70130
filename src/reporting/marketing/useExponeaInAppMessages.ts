import { useEffect } from 'react';

import { type InAppMessageHappening, marketing } from '@/platform/marketing';

import { track } from '../events/track';
import { quietly } from '../quietly';
import { useSystemStore } from './systemStore';

const PLACEMENT = 'bloomreach-modal';

function contentNameOf({ id, variantId }: NonNullable<InAppMessageHappening['message']>) {
  const variant = variantId == null || variantId === '' ? '' : ` - Variant ${variantId}`;
  return `Bloomreach - Modal${id ? ` - ${id}` : ''}${variant}`;
}

function report({ event, message = {}, button, interaction }: InAppMessageHappening) {
  const contentName = contentNameOf(message);
  const pressed = {
    campaignId: message.id,
    messageType: message.type || 'modal',
    contentName,
    placement: PLACEMENT,
    buttonName: button?.text ?? '',
    buttonUrl: button?.url ?? '',
  };
  if (event === 'shown') {
    void track('content impression', {
      contentName,
      contentType: 'message',
      eventCategory: 'content',
      placement: PLACEMENT,
      shoppable: 'non-shoppable',
    });
  }
  if (event === 'click') void track('in-app message clicked', pressed);
  if (event === 'close') void track('in-app message closed', { ...pressed, interaction: String(interaction ?? false) });
}

/** Reports the messages that the marketing platform shows over the app. Mounted once. */
export function useExponeaInAppMessages() {
  const isConfigured = useSystemStore((state) => state.isExponeaConfigured);
  useEffect(() => {
    if (isConfigured) void quietly('exponea', () => marketing.onInAppMessage(report));
  }, [isConfigured]);
}
