import { Logger } from '@/logging';
import { clipboard } from '@/platform/clipboard';

import { tell } from './tell';

/** Says `message` when the text is on the clipboard; does nothing without a text. */
export function handleCopy(text?: string, message?: string) {
  if (!text) return;
  clipboard.copy(text).then(
    () => tell(message || 'Copied to clipboard'),
    (error: unknown) => Logger.error('debug', 'The text was not copied', error),
  );
}
