import type { Properties } from '@/platform/analytics';

/** What is sent: the properties, and the event's name on the wire unless it's that of the key. */
export type WireRecord = Properties & { eventName?: unknown };

export type Formatter = (given: Properties) => WireRecord;

export type EventDictionary = Record<string, Formatter>;

const present = (properties: Properties): Properties =>
  Object.fromEntries(Object.entries(properties).filter(([, value]) => value != null));

const pick = (given: Properties, fields: readonly string[]) =>
  present(Object.fromEntries(fields.map((field) => [field, given[field]])));

interface Extra {
  /** Taken when the caller gives none. */
  defaults?: Properties;
  /** Sent whatever the caller gives. */
  fixed?: Properties;
}

const event =
  (eventName: string, fields: readonly string[] = [], { defaults, fixed }: Extra = {}): Formatter =>
  (given) => ({ ...defaults, ...pick(given, fields), ...fixed, eventName });

const inCategory = (eventCategory: string, eventName: string, fields: readonly string[] = [], fixed?: Properties) =>
  event(eventName, fields, { fixed: { eventCategory, ...fixed } });

const account = (eventName: string, fields?: readonly string[]) => inCategory('account', eventName, fields);

/** Flows name their own events. */
const flow =
  (key: string): Formatter =>
  (given) => ({
    ...pick(given, ['eventCategory', 'linkDestination', 'contentName', 'partnerId']),
    eventName: given.eventName ?? key,
  });

/** The services have forgotten the member when some events come. */
const MEMBER = ['userState', 'memberType', 'region', 'verificationType', 'createdOn', 'expiresOn'];

const LINK = ['campaignId', 'messageId', 'messageType', 'interaction', 'deepLink'];
const LINK_CAMPAIGN = ['utm_campaign', 'utm_content', 'utm_medium', 'utm_source'];
const MESSAGE = [...LINK, 'contentName', 'placement', 'buttonName', 'buttonUrl'];
const ADVERT = ['adId', 'flightId', 'priorityId', 'flagName', 'flagVariant'];
const SEEN = [...ADVERT, 'impressionUrl', 'thirdPartyImpressionUrl'];
const PRESSED = [...ADVERT, 'clickUrl', 'thirdPartyClickUrl'];
const CONTENT = [
  'eventCategory',
  'contentName',
  'contentType',
  'benefitId',
  'feedType',
  'partnerId',
  'placement',
  'position',
  'postId',
  'shoppable',
];
const PERK = ['eventCategory', 'codesMode', 'perkId', 'partnerId'];
const SEARCH_PLACEMENT = {
  eventCategory: 'content',
  contentType: 'post',
  feedType: 'search',
  placement: 'discover-offers',
};
const SCREEN = [
  'categoryId',
  'partnerId',
  'campaignName',
  'listId',
  'listName',
  'selfHostedScreenCollection',
  'selfHostedScreenSlug',
];

/** Searches that end at a partner say at which. */
const PARTNER_SEARCHES: unknown[] = ['partner', 'availableAt', 'recentSearches'];

export const SCREEN_VIEW = 'screen view';

/** Every event of the app: what callers name it by, and what of their properties leaves the app. */
export const eventDictionary = {
  'appsflyer session start': event('Appsflyer Session Start', ['sessionId', 'sessionNumber']),
  'campaign details': event('Campaign Details', ['campaignId', ...LINK_CAMPAIGN, 'utm_term', 'deepLink']),
  'deeplink clicked': event('Deep Link Clicked', [...LINK, ...LINK_CAMPAIGN]),
  'push notification clicked': event('Push Notification Clicked', [...LINK, ...LINK_CAMPAIGN]),
  'in-app message clicked': event('In-app Message Clicked', MESSAGE),
  'in-app message closed': event('In-app Message Closed', MESSAGE),

  [SCREEN_VIEW]: event(SCREEN_VIEW, ['screenPathname', ...SCREEN], {
    defaults: Object.fromEntries(SCREEN.map((field) => [field, ''])),
  }),

  'content impression': event('Content Impression', [...CONTENT, ...SEEN, 'isSaveable', 'screenName'], {
    defaults: { eventCategory: 'content', partnerId: '', isSaveable: 'FALSE' },
  }),
  'content interaction': event('Content Interaction', [...CONTENT, ...PRESSED, 'linkDestination'], {
    defaults: { eventCategory: 'content', partnerId: '' },
  }),
  'favourite content interaction': event('Content Interaction', [...CONTENT, ...PRESSED, 'linkDestination'], {
    defaults: { partnerId: '' },
    fixed: { eventCategory: 'favourites' },
  }),
  'basic content interaction': inCategory('content', 'Content Interaction', [
    'contentName',
    'contentType',
    'linkDestination',
  ]),

  'search selected': (given) =>
    inCategory('search', 'Search Selected', [
      'searchText',
      'searchType',
      ...(PARTNER_SEARCHES.includes(given.searchType) ? ['partnerId'] : []),
    ])(given),
  'search abandoned': inCategory('search', 'Search Abandoned', ['searchText'], { searchType: 'partner' }),
  'search suggestion submitted': inCategory('search', 'Search Suggestion Submitted', ['searchText', 'emailOptIn']),
  'search no results content impression': inCategory('search', 'Content Impression', [], {
    contentName: 'no results found',
    contentType: 'message',
    interactionEvent: false,
  }),
  'search placement impression': event(
    'Content Impression',
    [...SEEN, 'postId', 'partnerId', 'position', 'isSaveable', 'screenName'],
    { defaults: { isSaveable: 'FALSE' }, fixed: SEARCH_PLACEMENT },
  ),
  'search placement interaction': event(
    'Content Interaction',
    [...PRESSED, 'postId', 'partnerId', 'position', 'linkDestination'],
    { fixed: SEARCH_PLACEMENT },
  ),

  'perk accessed': event('Perk Accessed', PERK),
  'perk viewed': event('Perk Viewed', PERK),
  'perk revealed': event('Perk Revealed', PERK, { fixed: { codesMode: 'coded' } }),
  'perk action': event('Perk Action', [...PERK, 'interactionType']),
  'new perk code generated': inCategory('perk', 'New Perk Code Generated', ['perkId', 'partnerId'], {
    codesMode: 'coded',
  }),
  'outbound link clicked': inCategory('links', 'Outbound Link Clicked', ['linkDestination']),

  'id shown': account('Id Shown'),
  'id code shown': inCategory('account', 'Id Code Shown', [], { codesMode: 'coded' }),
  'id code failed': inCategory('account', 'Id Code Failed', [], { codesMode: 'coded' }),

  'Auth Flow Started': account('Auth Flow Started'),
  'Auth Flow Login Success': account('Auth Flow Login Success'),
  'Auth Flow Register Success': account('Auth Flow Register Success'),
  'Auth Flow Abandoned': account('Auth Flow Abandoned'),
  'Auth Flow Error': ({ code }) => account('Auth Flow Error', ['errorCode'])({ errorCode: code }),
  'Account Photo Uploaded': account('Account Photo Uploaded'),
  'Account Deletion Flow Started': account('Account Deletion Flow Started'),
  'Flow Started': flow('Flow Started'),
  'Flow Completed': flow('Flow Completed'),
  'Verification Flow Started': account('Verification Flow Started'),
  'Verification Flow Completed': account('Verification Flow Completed'),
  'Verification Flow Abandoned': account('Verification Flow Abandoned'),
  'Verification Flow Error': account('Verification Flow Error'),
  'Logged Out': account('Logged Out', MEMBER),
  'ATT Prompt Shown': account('ATT Prompt Shown'),
  'ATT Status Selected': account('ATT Status Selected', ['attStatus']),

  'competition viewed': inCategory(
    'competition',
    'Competition Viewed',
    ['competitionState', 'endDate', 'contentName', 'contentType', 'benefitId'],
    { placement: 'giveaway partner benefit' },
  ),
  'competition entered': inCategory('competition', 'Competition Entered', [
    'endDate',
    'contentName',
    'contentType',
    'benefitId',
  ]),

  'flag state': event('Flag State', ['flagName', 'flagVariant']),
  'marketing decision': inCategory('marketing', 'Marketing Decision Submitted', ['label']),
} satisfies EventDictionary;

export const isGlobalDictionaryKey = (key: string): key is keyof typeof eventDictionary =>
  Object.hasOwn(eventDictionary, key);
