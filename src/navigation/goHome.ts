import { useNavigationContainerRef } from 'expo-router';
import { type NavigationContainerRef, type ParamListBase, StackActions } from 'expo-router/react-navigation';
import { useCallback } from 'react';

export type Navigation = Pick<NavigationContainerRef<ParamListBase>, 'dispatch' | 'getCurrentRoute' | 'getRootState'>;

/** Leads to the home tab from anywhere, and closes what was open above it. */
export const goHome = (navigation: Navigation) =>
  navigation.dispatch(StackActions.popTo('(main)', { screen: '(tabs)', pop: true, params: { screen: 'index' } }));

/** Always the same function, so that screens can call it when they get focus. */
export function useGoHome() {
  const navigation = useNavigationContainerRef();
  return useCallback(() => goHome(navigation), [navigation]);
}
