import { Icons } from '@/design-system/icons';

import { shareFeedback, subscribe } from './flowActions';
import type { FlowScreenConfig, FlowSection, FlowSelectItem } from './flowTypes';

const text = (content: string): FlowSection => ({ type: 'text', content });

const end = {
  ctaFinal: 'Ok, thanks',
  final: { onAction: ({ redirect }) => redirect() },
} satisfies Partial<FlowScreenConfig>;

const THANKS = text('Thank you for your feedback!');
const STAYS_FREE = text(
  'While we work on a possible **Quorvex Nexalume** subscription plan, you can enjoy graduate benefits **free of charge**.',
);

const subscribeSuccess: FlowScreenConfig = {
  id: 'subscribe_success',
  title: 'Great news, Quorvex Nexalume is still free to enjoy',
  headerIcon: Icons.HandHeartIcon,
  sections: [
    THANKS,
    text(
      'While we work on a possible Quorvex Nexalume subscription plan, you can enjoy graduate benefits **free of charge**.',
    ),
  ],
  ...end,
};

const afterSkip: FlowScreenConfig = {
  id: 'feedback_thank_you',
  title: 'Great news, no subscription needed!',
  headerIcon: Icons.HandHeartIcon,
  sections: [STAYS_FREE],
  ...end,
};

const afterFeedback: FlowScreenConfig = { ...afterSkip, sections: [THANKS, STAYS_FREE] };

const feedbackIntro: FlowScreenConfig = {
  id: 'feedback_intro',
  title: 'What’s holding you back?',
  headerIcon: Icons.DoubleStarIcon,
  sections: [
    text('Your honest feedback helps us to create a great experience for all.'),
    {
      type: 'checkboxes',
      items: [
        { label: 'It’s too expensive' },
        { label: "I'm unclear on the Nexalume benefits" },
        { label: 'I’m unclear on the terms & conditions' },
        { label: 'I can get the same graduate benefits elsewhere' },
      ],
    },
  ],
  ctaNext: 'Share feedback',
  ctaCancel: 'Skip',
  ctaVariant: 'feedback',
  next: { onAction: shareFeedback, screen: afterFeedback },
  cancel: { screen: afterSkip },
};

const subscribeFlow: FlowScreenConfig = {
  id: 'subscribe',
  title: 'Enjoy graduate benefits with Quorvex Nexalume',
  headerIcon: Icons.PiggyCoins,
  ctaNext: 'Subscribe now',
  ctaCancel: 'No, thanks',
  next: { onAction: subscribe, screen: subscribeSuccess },
  cancel: { screen: feedbackIntro },
};

const greetingsFlow: FlowScreenConfig = {
  id: 'greetings',
  title: 'You have been reverified!',
  headerIcon: Icons.TickContainedIcon,
  sections: [text('All set!'), text('Now, you can enjoy Quorvex for another year. ')],
  ...end,
  ctaFinal: 'Done',
};

const plans = (annual: Partial<FlowSelectItem>, monthly: Partial<FlowSelectItem>): FlowSection => ({
  type: 'select',
  items: [
    {
      description: 'Renews annually at £39',
      selected: true,
      tag: { text: '50% OFF', backgroundColor: 'brand_acid_green', color: 'brand_forest_green' },
      ...annual,
    },
    { description: 'Cancel any time', selected: false, ...monthly },
  ],
});

const saving = (content: string) => ({ icon: Icons.CheckFilled, text: content });

/** What each version of the test offers. */
const subscriptionOverrides: Partial<Record<string, FlowSection[]>> = {
  'version-a': [plans({ label: 'Annual', subtitle: '£19 first year' }, { label: 'Monthly', subtitle: '£4 per month' })],
  'version-b': [
    plans(
      { label: 'Annual', subtitle: '£19 first year' },
      { label: 'Monthly', subtitle: '14 days free', description: 'Renews every 4 weeks at £4' },
    ),
  ],
  'version-c': [
    text('An annual subscription pays for itself, fast!'),
    {
      type: 'list',
      items: [
        saving('**PizzaExpress** - 4 meals at 20% off\n= **£19 saved**'),
        saving('**Starbucks** - 30 drinks at 20% off\n= **£19 saved**'),
        saving('**Adidas** - Spend £127, get 15% off\n= **£19 saved**'),
      ],
    },
    plans({ subtitle: 'Annual: £19 first year' }, { subtitle: 'Monthly: £4' }),
  ],
};

/** The screens with which the test can begin. */
export const getFlowConfig = (variant: string): FlowScreenConfig[] => [
  { ...subscribeFlow, sections: subscriptionOverrides[variant] },
  greetingsFlow,
];
