import type { Href } from 'expo-router';
import { router } from 'expo-router';

import { toRouteParam } from '@/links';
import { useCampaignStore } from '@/navigation';
import { type EventKey, track } from '@/reporting';

const LONGEST_REPORT_MS = 1000;

/** Reports come before the navigation, but a report that fails or hangs never holds a link up. */
export function report(event: EventKey, properties: Record<string, unknown>) {
  const timeOut = new Promise<void>((resolve) => setTimeout(resolve, LONGEST_REPORT_MS));
  return Promise.race([track(event, properties), timeOut]).catch(() => {});
}

export const textOrNothing = (value: unknown) => (value === undefined || value === null ? undefined : String(value));

/** Takes the place of the screen that is open; going back leads to the first screen of its part of the app. */
export function replaceWith(href: Href) {
  useCampaignStore.getState().setHasDeepLinkBeenHandled(true);
  router.replace(href, { withAnchor: true });
}

export function navigateTo(href: Href, options?: { withAnchor: boolean }) {
  useCampaignStore.getState().setHasDeepLinkBeenHandled(true);
  router.navigate(href, options);
}

/** Tells the waiting not-found screen that its link leads nowhere. */
export const markUnhandled = (link: string) => router.setParams({ unhandledDeepLink: toRouteParam(link) });
