import { useEffect, useEffectEvent } from 'react';

import { useIsOverdue } from '@/design-system';

import { OVERDUE, mapAccessResultToAction } from './accessView';
import { type OpenedBenefit, useBenefitAccess } from './useBenefitAccess';
import { useCustomAction } from './useCustomAction';
import { usePerkAccessAnalytics } from './usePerkAccessAnalytics';

/** A member at the till can't wait longer without a word. */
const PATIENCE_MS = 15_000;

interface Options extends OpenedBenefit {
  partnerId: string;
  /** The card is drawn: what nobody sees isn't reported. */
  isShown: boolean;
}

export type OpenBenefit = ReturnType<typeof useOpenBenefit>;

/**
 * What the open card of a page holds. Opening one asks for its code or link, closing it drops them. It begins before
 * there is a card to draw, so that the code is there together with the page.
 */
export function useOpenBenefit({ benefitId, benefit, partnerId, isShown }: Options) {
  const { accessResult, accessDetails, retry, ...access } = useBenefitAccess({ benefitId, benefit });
  const { state, action } = accessResult;
  const analytics = usePerkAccessAnalytics({ benefitId, partnerId, action, isShown });
  const customAction = useCustomAction(benefit?.content.subdomain);
  const view = mapAccessResultToAction(accessResult);
  const isOverdue = useIsOverdue(view.type === 'loading' && isShown, PATIENCE_MS, access.requestedAt);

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
    view: isOverdue ? OVERDUE : view,
    accessDetails,
    customAction,
    retry,
    onActionPressed: analytics.onActionPressed,
    getNewCode() {
      analytics.onNewCodeGenerated();
      analytics.resetAnalytics();
      access.activateBenefit({ forceNew: true });
    },
  };
}
