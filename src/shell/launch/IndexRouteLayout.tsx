import { IndexRouteStack } from './IndexRouteStack';
import { isStop } from './decideAction';
import { useIsVisit } from './useIsVisit';
import { useOnboardingRedirect } from './useOnboardingRedirect';

/** The door to all main screens. A visit from the onboarding is no launch, but nobody gets past a stop that way. */
export function IndexRouteLayout() {
  const action = useOnboardingRedirect();
  const isVisit = useIsVisit();
  return <IndexRouteStack action={isVisit && !isStop(action) ? {} : action} />;
}
