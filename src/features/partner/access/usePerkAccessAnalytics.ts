import { useEffect, useEffectEvent, useRef } from 'react';

import { StoreReview } from '@/features/store-review';
import { useAppStatsStore } from '@/logging';
import { featureFlags } from '@/platform/feature-flags';
import { track } from '@/reporting';

import { PERK_TYPE_CODES } from './accessCodes';
import { type BenefitAccessAction, SUCCESS_CODES } from './benefitAccess';

export type InteractionType = 'copy and use now' | 'activate discount' | 'show quorvex id';

const CODELESS: unknown[] = [PERK_TYPE_CODES.URL_BASED, PERK_TYPE_CODES.NO_CODE];

/** How reports describe what the member got; nothing when that is nothing. */
function describe(action: BenefitAccessAction) {
  switch (action.code) {
    case SUCCESS_CODES.OFFER_ACCESS_SUCCESS:
      return { eventCategory: 'offer', codesMode: 'coded' };
    case SUCCESS_CODES.PERK_ACCESS_SUCCESS:
      return { eventCategory: 'perk', codesMode: CODELESS.includes(action.data.perkType) ? 'codeless' : 'coded' };
    default:
      return undefined;
  }
}

const linkOf = (action: BenefitAccessAction) =>
  action.code === SUCCESS_CODES.PERK_ACCESS_SUCCESS && action.data.perkType !== PERK_TYPE_CODES.NO_CODE
    ? action.data.url
    : undefined;

/** The store's question depends on earlier perks, so this one counts only after it. */
async function countPerk() {
  await StoreReview.requestStoreReviewOnPerkAction();
  useAppStatsStore.getState().incrementNumberOfPerksTriggered();
}

interface Access {
  benefitId: string;
  partnerId: string;
  /** What came of the member's request. */
  action: BenefitAccessAction;
  /** The member sees it, and for the first time. */
  isRevealed: boolean;
}

/** Reports once what a benefit gave the member, until `resetAnalytics`, and each use of it. */
export function usePerkAccessAnalytics({ benefitId, partnerId, action, isRevealed }: Access) {
  const isRevealReported = useRef(false);
  const ids = { perkId: benefitId, partnerId };

  const reportReveal = useEffectEvent(() => {
    const description = describe(action);
    if (!description || !isRevealed || isRevealReported.current) return;
    isRevealReported.current = true;
    const properties = { ...ids, ...description };
    featureFlags.track('perk-accessed');
    void track('perk accessed', properties);
    void track('perk viewed', properties);
    if (description.codesMode === 'coded') void track('perk revealed', properties);
    void countPerk();
  });
  useEffect(() => reportReveal(), [action, isRevealed]);

  return {
    resetAnalytics() {
      isRevealReported.current = false;
    },
    onActionPressed(interactionType: InteractionType) {
      const description = describe(action);
      if (!description) return;
      void track('perk action', { ...ids, ...description, interactionType });
      const linkDestination = linkOf(action);
      if (linkDestination) void track('outbound link clicked', { linkDestination });
    },
    onNewCodeGenerated: () => void track('new perk code generated', ids),
  };
}
