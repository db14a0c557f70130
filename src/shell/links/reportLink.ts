import { type EventKey, track } from '@/reporting';

const LONGEST_REPORT_MS = 1000;

/** Reports come before the navigation, but one that fails or hangs never holds a link up. */
export function reportLink(event: EventKey, properties: Record<string, unknown>) {
  const timeOut = new Promise<void>((resolve) => setTimeout(resolve, LONGEST_REPORT_MS));
  return Promise.race([track(event, properties), timeOut]).catch(() => {});
}
