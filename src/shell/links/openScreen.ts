import { type Href, router } from 'expo-router';

import { isWebViewHref, toRouteParam } from '@/links';
import { useMemberScopedModalStore, useOnboardingStore } from '@/member';
import { type Navigation, goHome, useCampaignStore, useDeferredLinkStore } from '@/navigation';

import { withKnownPartner } from './withKnownPartner';

const WAITING = '+not-found';

const isWaiting = (navigation: Navigation) => navigation.getCurrentRoute()?.name === WAITING;

function isInOnboarding(navigation: Navigation) {
  const [root] = navigation.getRootState().routes; // the router puts one around all others
  const groups = root?.state?.routes.filter(({ name }) => name !== WAITING);
  return groups?.at(-1)?.name === '(onboarding)';
}

/** Opens the screen that a link stands for on top of those that are open in the main group, wherever the member is. */
export function openScreen(navigation: Navigation, href: Href) {
  useCampaignStore.getState().setHasDeepLinkBeenHandled(true);
  useMemberScopedModalStore.getState().closeModal(); // a prompt belongs to the page that the member leaves
  if (href === '/') {
    goHome(navigation);
    return;
  }
  // `dismissTo` does it from outside that group. From inside it would put the screen in the place of another, so step
  // out first; the router does both at once, and nobody sees the first.
  router.navigate(`/${WAITING}`);
  if (!useOnboardingStore.getState().isLandingScreenActioned) {
    useDeferredLinkStore.getState().setRoute(href); // whoever is new sees the landing screen first
    router.back();
  } else if (isWebViewHref(href) && isInOnboarding(navigation)) {
    router.replace(href); // above the step that may have sent the member to their mail for this very page
  } else {
    router.dismissTo(withKnownPartner(href));
  }
}

/** The same for a link that may have opened a screen already, with another meaning: this one takes its place. */
export function openScreenInstead(navigation: Navigation, href: Href) {
  if (isWaiting(navigation) || href === '/' || !router.canDismiss()) openScreen(navigation, href);
  else router.replace(href);
}

/** Tells the not-found screen, if that is what the member sees, that its link leads nowhere. */
export function markUnhandled(navigation: Navigation, link: string) {
  if (isWaiting(navigation)) router.setParams<'/+not-found'>({ unhandledDeepLink: toRouteParam(link) });
}

/** Back to what the member was doing when the link came. */
export function leaveWaiting(navigation: Navigation) {
  if (isWaiting(navigation)) router.back();
}
