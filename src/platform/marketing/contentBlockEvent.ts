import type { ContentBlockEvent } from './types';

const ACTIONS = { shown: 'show', click: 'click', close: 'close', error: 'error' } as const;

/** Made for this member; absent when everybody gets the same content. */
interface Personal {
  has_tracking_consent?: boolean;
  variant_id?: number;
  variant_name?: string;
  content_type?: string;
}

/**
 * What the platform's reports know as a "banner" event: undefined when the content may not be counted. We write it
 * ourselves, since the package's own calls for it are refused: its phone's side asks for types that no script can send.
 */
export function contentBlockEvent({ kind, placeholderId, contentBlock, ...details }: ContentBlockEvent) {
  const personal = (contentBlock.personalizedData ?? {}) as Personal;
  if (personal.has_tracking_consent === false) return undefined;
  return {
    action: ACTIONS[kind],
    interaction: kind === 'click' || kind === 'close',
    type: 'in-app content block',
    placeholder: placeholderId,
    banner_id: contentBlock.id,
    banner_name: contentBlock.name,
    banner_type: personal.content_type ?? contentBlock.content_type,
    variant_id: personal.variant_id,
    variant_name: personal.variant_name,
    consent_category_tracking: contentBlock.consent_category_tracking,
    os: 'Android',
    platform: 'Android',
    ...('action' in details && { text: details.action.name, link: details.action.url }),
    ...('errorMessage' in details && { error: details.errorMessage }),
  };
}
