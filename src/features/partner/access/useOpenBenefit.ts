import { useEffect, useEffectEvent } from 'react';

import { OVERDUE, mapAccessResultToAction } from './accessView';
import { type OpenedBenefit, useBenefitAccess } from './useBenefitAccess';
import { useCustomAction } from './useCustomAction';
import { usePerkAccessAnalytics } from './usePerkAccessAnalytics';

interface Options extends OpenedBenefit {
  partnerId: string;
}

export type OpenBenefit = ReturnType<typeof useOpenBenefit>;

/**
 * What the open card of a page holds. Opening one asks for its code or link, closing it drops them. It begins before
 * there is a card to draw, so that the code is there together with the page.
 */
export function useOpenBenefit({ benefitId, benefit, partnerId, isShown }: Options) {
  const { benefitAccessResult, ...access } = useBenefitAccess({ benefitId, benefit, isShown });
  const { state, action } = benefitAccessResult;
  // Neither what nobody sees is reported nor what was seen before.
  const isRevealed = isShown && !access.isEarlier;
  const analytics = usePerkAccessAnalytics({ benefitId, partnerId, action, isRevealed });
  const customAction = useCustomAction(benefit?.content.subdomain);
  const view = mapAccessResultToAction(benefitAccessResult);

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
    view: access.isOverdue && view.type === 'loading' ? OVERDUE : view,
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
