import { useRoute } from 'expo-router';
import { type NavigationState, useNavigationState } from 'expo-router/react-navigation';

interface Opened {
  screen?: string;
  params?: Opened;
}

const isPageOrSearch = (opened: Opened = {}) => opened.screen === 'webview' || opened.params?.screen === 'search';

/**
 * Steps of the onboarding open web pages and the search above themselves, in a main group of their own. That is no
 * launch: whoever looks something up there must get back to the step.
 */
export function useIsVisit() {
  const { key, params } = useRoute();
  const isAboveOnboarding = useNavigationState(({ routes }: NavigationState) => {
    const below = routes[routes.findIndex((route) => route.key === key) - 1];
    return below?.name === '(onboarding)';
  });
  return isAboveOnboarding && isPageOrSearch(params);
}
