import { GO_ON_WITHOUT_MS } from '@/config';
import { type EventKey, track } from '@/reporting';

/** Reports come before the navigation, but one that fails or hangs never holds a link up. */
export function reportLink(event: EventKey, properties: Record<string, unknown>) {
  const timeOut = new Promise<void>((resolve) => setTimeout(resolve, GO_ON_WITHOUT_MS.linkReport));
  return Promise.race([track(event, properties), timeOut]).catch(() => {});
}
