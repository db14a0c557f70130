import { router } from 'expo-router';
import { ActivityIndicator, Pressable } from 'react-native';

import { WEB_BASE_URL } from '@/config';
import { Box, Button, Text, theme } from '@/design-system';
import { Icons } from '@/design-system/icons';
import { webViewHref } from '@/links';
import { useTranslation } from '@/locales';
import { useAuth, useAuthStore, useGetMemberAccount } from '@/member';
import { track } from '@/reporting';

import type { BenefitErrorActionType } from '../access/accessView';
import type { OpenBenefit } from '../access/useOpenBenefit';
import { BenefitAction } from './BenefitAction';
import { BenefitError } from './BenefitError';
import { BenefitExpired } from './BenefitExpired';
import { ConditionLabel } from './ConditionLabel';
import { keyTermsOf } from './keyTerms';

const MOST_KEY_TERMS = 3;

interface Props {
  opened: OpenBenefit;
  /** The partner's name. */
  host: string;
  /** Closes the card. */
  onPress: () => void;
  onTermsAndConditionsPress: () => void;
}

/**
 * The part of a benefit card that only an open one has: the code or the link, and its conditions. It's there at once,
 * without an animation: nothing may move while the member reaches for the code.
 */
export function BenefitUse({ opened, host, onPress, onTermsAndConditionsPress }: Props) {
  const { t } = useTranslation();
  const { login } = useAuth();
  const isVerified = useAuthStore((state) => state.userIsVerified);
  const { data: account } = useGetMemberAccount({ enabled: false });
  const { view } = opened;

  function leadOn(action: BenefitErrorActionType) {
    switch (action) {
      case 'auth':
        login();
        void track('basic content interaction', {
          contentName: 'join-now',
          contentType: 'button',
          linkDestination: '',
        });
        break;
      case 'verify':
        router.push({ pathname: '/verify', params: { action: account?.state === 'Expired' ? 'reverify' : 'verify' } });
        break;
      case 'explore':
        router.push('/'); // on top, so that the way back to the offer stays
        break;
      case 'retry':
        opened.retry();
        break;
      case 'support':
        router.push(webViewHref(`${WEB_BASE_URL}/support`, { title: t('AccountMarkupTerms.SupportButton') }));
    }
  }

  function drawAccess() {
    switch (view.type) {
      case 'loading':
        return (
          <Box minHeight={150} alignItems="center" justifyContent="center">
            <ActivityIndicator testID="activity-indicator" size="small" color="black" />
          </Box>
        );
      case 'expired':
        return <BenefitExpired access={view} host={host} />;
      case 'error':
        return <BenefitError access={view} host={host} onPress={leadOn} />;
      default:
        return (
          <BenefitAction
            access={view}
            hasNewCodeFailed={opened.hasNewCodeFailed}
            customAction={opened.customAction}
            host={host}
            onPrimaryActionPressed={opened.onActionPressed}
            onForceNew={opened.getNewCode}
          />
        );
    }
  }

  const hasKeyTerms = isVerified && view.type !== 'expired';
  const keyTerms = hasKeyTerms ? keyTermsOf(opened.accessDetails).slice(0, MOST_KEY_TERMS) : [];
  return (
    <Pressable accessible={false} focusable={false} tabIndex={-1} style={BODY} onPress={onPress}>
      {drawAccess()}
      {keyTerms.length > 0 && (
        <Box gap="s2">
          {keyTerms.map((term) => (
            <ConditionLabel key={term.type + term.label} {...term} />
          ))}
        </Box>
      )}
      <Button variant="text" flexDirection="row" gap="s1" onPress={onTermsAndConditionsPress}>
        <Text variant="button_medium">{t('Terms.SeeAllTC')}</Text>
        <Icons.ChevronRightIcon color={theme.colors.black} width={16} height={16} />
      </Button>
    </Pressable>
  );
}

const BODY = { gap: theme.spacing.s4, padding: theme.spacing.s4 };
