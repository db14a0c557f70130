import { WEB_BASE_URL } from '@/config';
import type { Properties } from '@/platform/analytics';

/** Some platforms' routers report the two slashes of an address inside a path as one. */
const withSingleSlashes = (path: string) => path.replace(/\/{2,}/g, '/');

/** The route of the in-app web view on one of our web pages. */
const webViewPath = (page: string) => withSingleSlashes(`/webview/${WEB_BASE_URL}${page}`);

const PARTNER = /^\/partners\/.+\/view$/;
const SELF_HOSTED = /^\/self-hosted\/.+\/.+/;

const ACCOUNT_PAGES: Record<string, string> = {
  [webViewPath('/account/settings')]: 'Account Settings',
  [webViewPath('/account/oauth/manage-grants')]: 'Connected Apps',
  [webViewPath('/account/settings/notifications')]: 'Internet Ads',
  [webViewPath('/support')]: 'Help',
};

const NAMES: Record<string, string> = {
  '/': 'Content Home Feed',
  '/search': 'Search',
  '/saved': 'My saved offers & brands',
  '/status-selection': 'Status Selection',
  '/my-quorvex': 'ID',
  '/my-quorvex/legal': 'Legal',
  '/my-quorvex/settings': 'Settings',
  '/my-quorvex/settings/communication-preferences': 'Communication Preferences',
  ...ACCOUNT_PAGES,
};

const LEGAL_NAMES: [ending: string, name: string][] = [
  ['/terms-of-service', 'Terms of Service'],
  ['/privacy-policy', 'Privacy Policy'],
  ['/cookie-policy', 'Cookie Policy'],
  ['/accessibility', 'Accessibility'],
];

const NAMES_BY_ENDING = [...LEGAL_NAMES, ['/landing', 'Intro'], ['/graduate-flow', 'Graduate Flow']] as const;

const text = (value: unknown) => (value == null ? '' : String(value));

const categoryName = ({ categoryParentId, categoryParentName, categoryName: name }: Properties) =>
  `Category - ${categoryParentId ? `${text(categoryParentName)} - ` : ''}${text(name)}`;

/** Screens that show one thing of many are named after it, once the property that tells it is known. */
const NAMES_BY_PROPERTY: [path: RegExp, property: string, name: (properties: Properties) => string][] = [
  [/^\/categories\/.+/, 'categoryId', categoryName],
  [/^\/giveaways\/.+/, 'giveawayId', ({ giveawayId }) => `Giveaway - ${giveawayId}`],
  [/^\/leaderboards\/.+/, 'leaderboardId', ({ leaderboardId }) => `Leaderboard - ${leaderboardId}`],
  [/^\/lists\/.+/, 'listId', ({ listName }) => `List - ${text(listName)}`],
  [/^\/campaigns\/.+/, 'campaignInternalName', ({ campaignInternalName }) => `Campaign - ${campaignInternalName}`],
  [/^\/games$/, 'campaignName', ({ campaignName }) => `Game - ${campaignName}`],
  [SELF_HOSTED, 'selfHostedScreenName', ({ selfHostedScreenName }) => String(selfHostedScreenName)],
];

/** What analytics calls the screen at a route, or nothing for a route without a name of its own. */
export function getScreenName(path: string, properties: Properties = {}): string | undefined {
  if (PARTNER.test(path)) return `Content Partner - ${text(properties.partner ?? properties.partnerId)}`;
  for (const [pattern, property, name] of NAMES_BY_PROPERTY) {
    if (pattern.test(path) && properties[property]) return name(properties);
  }
  return NAMES[withSingleSlashes(path)] ?? NAMES_BY_ENDING.find(([ending]) => path.endsWith(ending))?.[1];
}

const CATEGORIES: [path: RegExp, category: string][] = [
  [/^\/$/, 'home'],
  [/^\/search$/, 'search'],
  [PARTNER, 'partner'],
  [/^\/categories\/.+/, 'category'],
  [/^\/lists\/.+/, 'list'],
  [/^\/campaigns\/.+/, 'campaign'],
  [SELF_HOSTED, 'self-hosted'],
  [/\/landing$/, 'intro'],
  [/^Onboarding/, 'Onboarding'],
  [/^\/my-quorvex/, 'account'],
];

export function getScreenCategory(path: string): string | undefined {
  const category = CATEGORIES.find(([pattern]) => pattern.test(path))?.[1];
  const isAccountPage =
    withSingleSlashes(path) in ACCOUNT_PAGES || LEGAL_NAMES.some(([ending]) => path.endsWith(ending));
  return category ?? (isAccountPage ? 'account' : undefined);
}
