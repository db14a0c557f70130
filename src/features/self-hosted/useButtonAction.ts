import { router } from 'expo-router';

import { calculateHref } from '@/links';
import { Logger } from '@/logging';
import { goBackOrHome, useGoHome } from '@/navigation';
import { track } from '@/reporting';

const report = (contentName: string, linkDestination = '') =>
  void track('basic content interaction', { contentName, contentType: 'button', linkDestination });

/** Does what editors have given a button to do. */
export function useButtonAction() {
  const goHome = useGoHome();

  function open(link: string) {
    const href = calculateHref(link);
    if (!href) {
      Logger.error('SelfHostedScreen', 'Unsupported link configured for button', { link, href });
      return;
    }
    if (href === '/') goHome();
    else router.dismissTo(href);
    report('link', link);
  }

  return function handleButtonPress(action?: string, link?: string) {
    if (action === 'back') {
      goBackOrHome();
      report('back');
    } else if (action === 'home') {
      goHome();
      report('back to quorvex');
    } else if (action === 'link' && link) open(link);
  };
}
