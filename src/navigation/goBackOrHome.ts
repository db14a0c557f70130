import { router } from 'expo-router';

/** A screen that was opened by its address may have nothing beneath it. */
export function goBackOrHome() {
  if (router.canGoBack()) router.back();
  else router.dismissTo('/');
}
