import { router } from 'expo-router';
import { useEffect, useEffectEvent } from 'react';
import { Pressable } from 'react-native';

import { Saveable, benefitToSaveableBenefitProps } from '@/cards';
import { WEB_BASE_URL } from '@/config';
import { Box, Button, Image, Tag, type TagProps, Text, theme } from '@/design-system';
import { Icons } from '@/design-system/icons';
import { webViewHref } from '@/links';
import { useTranslation } from '@/locales';
import { useAuth, useAuthStore, useGetMemberAccount } from '@/member';
import { useGoHome } from '@/navigation';
import { track } from '@/reporting';

import { type ErrorButton, mapAccessResultToAction } from '../access/accessView';
import { useBenefitAccess } from '../access/useBenefitAccess';
import { usePerkAccessAnalytics } from '../access/usePerkAccessAnalytics';
import { AnimatedBenefitCardTitle } from './AnimatedBenefitCardTitle';
import { AnimatedContainer, BENEFIT_CARD_HEIGHT } from './AnimatedContainer';
import { BenefitAction } from './BenefitAction';
import { BenefitError } from './BenefitError';
import { BenefitExpired } from './BenefitExpired';
import { ConditionLabel } from './ConditionLabel';
import { keyTermsOf } from './keyTerms';

const FRAME = { borderRadius: 8, boxShadow: theme.elevations[2], backgroundColor: theme.colors.background_alt };
const BODY = { gap: theme.spacing.s4, padding: theme.spacing.s4 };
const MOST_TAGS = 2;
const MOST_KEY_TERMS = 3;

interface Props {
  id: string;
  partnerId: string;
  title: string;
  benefitImage: string;
  tags: TagProps[];
  /** The partner's name. */
  host: string;
  isExpanded: boolean;
  onPress: () => void;
  onTermsAndConditionsPress: () => void;
}

/**
 * One offer of a partner. Opening it asks for the code or link, closing it drops them. It holds what was revealed, so
 * where rows are recycled it needs the benefit's identifier as its key.
 */
export function BenefitCard(props: Props) {
  const { id, partnerId, title, benefitImage, tags, host, isExpanded, onPress, onTermsAndConditionsPress } = props;
  const { t } = useTranslation();
  const { login } = useAuth();
  const goHome = useGoHome();
  const isVerified = useAuthStore((state) => state.userIsVerified);
  const { data: account } = useGetMemberAccount({ enabled: false });
  const access = useBenefitAccess({ benefitId: id });
  const { benefit, accessResult } = access;
  const analytics = usePerkAccessAnalytics({ benefitId: id, partnerId, accessResult });
  const view = mapAccessResultToAction(accessResult);
  const { state } = accessResult;

  const followExpansion = useEffectEvent(() => {
    if (!isExpanded) {
      access.resetBenefit();
      analytics.resetAnalytics();
    } else if (state === 'attemptAccess') access.activateBenefit();
  });
  useEffect(() => followExpansion(), [isExpanded, state]);

  function getNewCode() {
    analytics.onNewCodeGenerated();
    analytics.resetAnalytics();
    access.activateBenefit({ forceNew: true });
  }

  function leadOn(action: ErrorButton) {
    switch (action) {
      case 'AUTH':
        login();
        void track('basic content interaction', {
          contentName: 'join-now',
          contentType: 'button',
          linkDestination: '',
        });
        break;
      case 'VERIFY':
        router.push({ pathname: '/verify', params: { action: account?.state === 'Expired' ? 'reverify' : 'verify' } });
        break;
      case 'EXPLORE':
        goHome();
        break;
      case 'RETRY':
        access.retry();
        break;
      case 'SUPPORT':
        router.push(webViewHref(`${WEB_BASE_URL}/support`, { title: t('AccountMarkupTerms.SupportButton') }));
    }
  }

  function drawAccess() {
    switch (view.type) {
      case 'expired':
        return <BenefitExpired access={view} host={host} />;
      case 'error':
        return <BenefitError access={view} host={host} onPress={leadOn} />;
      default:
        return (
          <BenefitAction
            access={view}
            customAction={access.customAction}
            host={host}
            onPrimaryActionPressed={analytics.onActionPressed}
            onForceNew={getNewCode}
          />
        );
    }
  }

  const hasKeyTerms = isVerified && view.type !== 'expired';
  const keyTerms = hasKeyTerms ? keyTermsOf(access.accessDetails).slice(0, MOST_KEY_TERMS) : [];
  return (
    <AnimatedContainer testID="benefit-card" isExpanded={isExpanded} style={FRAME}>
      <Saveable type="benefit" benefit={benefitToSaveableBenefitProps(benefit)} trackingPlacement="partner-screen">
        <Button
          accessibilityLabel={title}
          accessibilityState={{ expanded: isExpanded }}
          flexDirection="row"
          minHeight={BENEFIT_CARD_HEIGHT}
          throttleWait={0}
          activeOpacity={isExpanded ? 1 : undefined}
          onPress={onPress}
        >
          <Image
            source={benefitImage ? { uri: benefitImage } : undefined}
            placeholder={{ preset: 'generic' }}
            style={{ width: BENEFIT_CARD_HEIGHT, height: BENEFIT_CARD_HEIGHT }}
          />
          <Box flex={1} gap="s1" padding="s3">
            <Box gap="s1" paddingEnd="s9">
              <Text variant="body_small" color="secondary">
                {t(benefit?.channel === 'instore' ? 'Terms.InStore' : 'Terms.Online')}
              </Text>
              <AnimatedBenefitCardTitle
                title={title}
                isExpanded={isExpanded}
                numberOfLinesWhenCollapsed={tags.length > 0 ? 2 : 3}
              />
            </Box>
            <Box flexDirection="row" flexWrap="wrap" gap="s1">
              {tags.slice(0, MOST_TAGS).map((tag) => (
                <Tag key={tag.text} {...tag} />
              ))}
            </Box>
          </Box>
        </Button>
        {/* Not inside the button above: screen readers and some browsers can't reach buttons in a button. */}
        <Pressable accessible={false} focusable={false} aria-hidden={!isExpanded} style={BODY} onPress={onPress}>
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
      </Saveable>
    </AnimatedContainer>
  );
}
