import { useGlobalSearchParams, usePathname } from 'expo-router';
import { useEffect } from 'react';

import { UNKNOWN_PARTNER } from '@/links';
import type { Properties } from '@/platform/analytics';

import { track } from './track';

type RouteParams = Record<string, string | string[] | undefined>;

const NOT_FOUND = '/+not-found';

/** The graduate flow and a giveaway report their own views. */
export const isGenuineScreenView = (path: string) => !/^\/(?:graduate-flow(?:\/.*)?|giveaways\/[^/]+)$/.test(path);

/** What a change of route reports, or nothing. */
export function screenViewOf(path: string, params: RouteParams): Properties | undefined {
  const param = (name: string) => [params[name]].flat()[0];

  if (path.startsWith('/onboarding-journey')) return { screenPathname: `Onboarding - ${param('title') ?? 'Intro'}` };
  if (path === NOT_FOUND || !isGenuineScreenView(path)) return undefined;

  const view = { screenPathname: path };
  if (path.startsWith('/partners/')) {
    const partnerId = param('id');
    return partnerId === UNKNOWN_PARTNER ? undefined : { ...view, partnerId };
  }
  if (path.startsWith('/categories/')) return { ...view, categoryId: param('id') };
  if (path.startsWith('/lists/')) return { ...view, listId: param('id') };
  if (path.startsWith('/campaigns/')) return { ...view, campaignName: param('name') };
  if (path.startsWith('/self-hosted/')) {
    return { ...view, selfHostedScreenCollection: param('collection'), selfHostedScreenSlug: param('slug') };
  }
  return view;
}

/**
 * Reports every change of screen. Mounted once, around all screens. Nobody has visited what lay under the splash screen:
 * many starts pass home on their way.
 */
export function useTrackScreenView({ isInSight = true } = {}) {
  const path = usePathname();
  // As text: the router makes a new record at each drawing, also when nothing in it changed.
  const params = JSON.stringify(useGlobalSearchParams());

  useEffect(() => {
    if (!isInSight) return;
    const view = screenViewOf(path, JSON.parse(params) as RouteParams);
    if (view) void track('screen view', view);
  }, [isInSight, path, params]);
}
