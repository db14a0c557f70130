import { router } from 'expo-router';

import { WEB_BASE_URL } from '@/config';
import { Icons } from '@/design-system/icons';
import { useIsSignedIn } from '@/identity';
import { toRouteParam } from '@/links';
import { useTranslation } from '@/locales';
import { isQuorvexStaff, useAuth, useFlag } from '@/member';

import type { MenuItem } from './Menu';
import { openWebPage } from './openWebPage';

export function useAccountMenuItems({ isVerified }: { isVerified: boolean }): MenuItem[] {
  const { t } = useTranslation();
  const { a0User } = useAuth();
  const isSignedIn = useIsSignedIn();
  const mayPersonalise = useFlag('OnboardingFlowExistingUsers', false);
  const [details, help] = [t('AccountTerms.AccountDetailsSetting'), t('AccountTerms.AccountHelpTabButton')];

  const items: (MenuItem | false)[] = [
    isSignedIn && {
      title: details,
      Icon: Icons.ProfileIcon,
      onPress: () => openWebPage(`${WEB_BASE_URL}/account/settings`, details),
    },
    isSignedIn &&
      isVerified &&
      mayPersonalise && {
        title: t('AppTerms.PersonalizeApp'),
        Icon: Icons.SmilyFacePlus,
        onPress: () =>
          router.push({
            pathname: '/onboarding-journey',
            params: { action: 'personalize-app', returnHref: toRouteParam('/my-quorvex') },
          }),
      },
    { title: t('Terms.Settings'), Icon: Icons.CogIcon, onPress: () => router.push('/my-quorvex/settings') },
    {
      title: help,
      Icon: Icons.HelpIcon,
      onPress: () => openWebPage(`${WEB_BASE_URL}/support`, help, { showNavigation: true }),
    },
    {
      title: t('AccountMarkupTerms.Legend_Legal'),
      Icon: Icons.DocumentIcon,
      onPress: () => router.push('/my-quorvex/legal'),
    },
    isQuorvexStaff(a0User?.email) && {
      title: 'Debug Menu',
      Icon: Icons.DocumentIcon,
      onPress: () => router.push('/debug'),
    },
  ];
  return items.filter((item) => item !== false);
}
