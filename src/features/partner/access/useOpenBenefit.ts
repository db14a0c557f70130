import { useEffect, useEffectEvent } from 'react';

import { useAnnouncement } from '@/design-system';
import { type Translate, translateServiceText, useTranslation } from '@/locales';

import { ACTION_TEXTS, type BenefitAccessView, OVERDUE, WAY_ON_TEXTS, mapAccessResultToAction } from './accessView';
import { type OpenedBenefit, useBenefitAccess } from './useBenefitAccess';
import { useCustomAction } from './useCustomAction';
import { usePerkAccessAnalytics } from './usePerkAccessAnalytics';

interface Options extends OpenedBenefit {
  partnerId: string;
}

export type OpenBenefit = ReturnType<typeof useOpenBenefit>;

/** What whoever can't see the card hears of it. */
function newsOf(view: BenefitAccessView, t: Translate) {
  switch (view.type) {
    case 'loading':
      return undefined;
    case 'error':
    case 'expired': {
      const { actionAdditionalInfo: reason } = view.terms;
      if (reason) return translateServiceText(t, reason.key, reason.params);
      return view.type === 'error' && view.waysOn[0] ? t(WAY_ON_TEXTS[view.waysOn[0]]) : undefined;
    }
    case 'activatable':
      return t(ACTION_TEXTS.activatable);
    default:
      return (view.code?.type === 'text' && view.code.value) || t(ACTION_TEXTS[view.type]);
  }
}

/**
 * What the open card of a page holds. Opening one asks for its code or link, closing it drops them. It begins before
 * there is a card to draw, so that the code is there together with the page.
 */
export function useOpenBenefit({ benefitId, benefit, partnerId, isShown }: Options) {
  const { t } = useTranslation();
  const { benefitAccessResult, ...access } = useBenefitAccess({ benefitId, benefit, isShown });
  const { state, action } = benefitAccessResult;
  // Neither what nobody sees is reported nor what was seen before.
  const isRevealed = isShown && !access.isEarlier;
  const analytics = usePerkAccessAnalytics({ benefitId, partnerId, action, isRevealed });
  const customAction = useCustomAction(benefit?.content.subdomain);
  const newest = mapAccessResultToAction(benefitAccessResult);
  const view = access.isOverdue && newest.type === 'loading' ? OVERDUE : newest;
  // Said by the page, as the card itself is drawn anew whenever the member scrolls back to it.
  const news = newsOf(access.hasNewCodeFailed ? OVERDUE : view, t);
  useAnnouncement(isShown ? news : undefined, benefitId);

  const follow = useEffectEvent(() => {
    if (state === 'attemptAccess') access.activateBenefit();
  });
  useEffect(() => follow(), [state, benefitId]);

  const drop = useEffectEvent(() => {
    access.resetBenefit();
    analytics.resetAnalytics();
  });
  useEffect(() => () => drop(), [benefitId]);

  return {
    view,
    hasNewCodeFailed: access.hasNewCodeFailed,
    accessDetails: access.accessDetails,
    customAction,
    retry: access.retry,
    onActionPressed: analytics.onActionPressed,
    getNewCode() {
      analytics.onNewCodeGenerated();
      analytics.resetAnalytics();
      access.activateBenefit({ forceNew: true });
    },
  };
}
