import type { FlowActionContext, FlowScreenConfig, FlowSection } from './flowTypes';

const PRESS = {
  eventCategory: 'nexalume',
  contentType: 'button',
  shoppable: 'non-shoppable',
  linkDestination: '',
};

const firstOf = <Type extends FlowSection['type']>({ sections = [] }: FlowScreenConfig, type: Type) =>
  sections.find((section): section is Extract<FlowSection, { type: Type }> => section.type === type);

export const tickedReasons = (screen: FlowScreenConfig) =>
  firstOf(screen, 'checkboxes')?.items.filter(({ selected }) => selected) ?? [];

/** Records that the member would pay, and for which plan. Nothing is sold. */
export function subscribe({ current, flagClient, track }: FlowActionContext) {
  flagClient.track('nexalume-fake-door-subscribed');
  const plan = firstOf(current, 'select')?.items.find(({ selected }) => selected);
  const isAnnual = /annual/i.test(plan?.label ?? plan?.subtitle ?? '');
  void track('content interaction', {
    ...PRESS,
    contentName: `${current.ctaNext}:nexalume-${isAnnual ? 'annual' : 'monthly'}`,
    placement: 'payment-selection-screen',
  });
}

export function shareFeedback({ current, track }: FlowActionContext) {
  for (const { label } of tickedReasons(current)) {
    void track('content interaction', {
      ...PRESS,
      contentName: `share feedback:${label}`,
      placement: 'nexalume-feedback-screen',
    });
  }
}
