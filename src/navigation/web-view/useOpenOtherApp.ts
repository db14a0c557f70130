import { msSinceLastTouch, useIsScreenReaderOn } from '@/design-system';
import { opener } from '@/platform/opener';

/** Links to shops and app stores lead on by themselves, a while after the press. */
const TOUCH_COUNTS_MS = 30_000;

/** Follows a page's link to another app, to mail or to a phone number, but only at the member's wish. */
export function useOpenOtherApp() {
  const isScreenReaderOn = useIsScreenReaderOn(); // it presses what lies in a page without a touch
  return (link: string) => {
    if (!isScreenReaderOn && msSinceLastTouch() > TOUCH_COUNTS_MS) return;
    opener.open(link).catch(() => {}); // no app takes it
  };
}
