import { router } from 'expo-router';

import { webViewHref } from '@/links';

/** One of our web pages inside the app, titled like the row that leads there. */
export const openWebPage = (address: string, title: string, { showNavigation = false } = {}) =>
  router.push(webViewHref(address, { title, showNavigation: showNavigation ? 'true' : undefined }));
