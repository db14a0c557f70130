import type { Properties } from '@/platform/analytics';

import { eventDictionary, isGlobalDictionaryKey } from './eventDictionary';

const noFields = [
  'categoryId',
  'campaignName',
  'listId',
  'listName',
  'selfHostedScreenCollection',
  'selfHostedScreenSlug',
];

it.each<[why: string, key: keyof typeof eventDictionary, given: Properties, sent: Properties]>([
  [
    'an impression has its defaults, also for null',
    'content impression',
    { partnerId: null, contentName: 'Larkfield', secret: 'stays here' },
    {
      eventName: 'Content Impression',
      eventCategory: 'content',
      partnerId: '',
      isSaveable: 'FALSE',
      contentName: 'Larkfield',
    },
  ],
  [
    'a heart is always a favourite',
    'favourite content interaction',
    { eventCategory: 'content', partnerId: 'p1' },
    { eventName: 'Content Interaction', eventCategory: 'favourites', partnerId: 'p1' },
  ],
  [
    'a search that ended at a partner names it',
    'search selected',
    { searchText: 'shoes', searchType: 'recentSearches', partnerId: 'p1' },
    {
      eventName: 'Search Selected',
      eventCategory: 'search',
      searchText: 'shoes',
      searchType: 'recentSearches',
      partnerId: 'p1',
    },
  ],
  [
    'another search does not',
    'search selected',
    { searchText: 'shoes', searchType: 'category', partnerId: 'p1' },
    { eventName: 'Search Selected', eventCategory: 'search', searchText: 'shoes', searchType: 'category' },
  ],
  [
    'an advert counts for the screen on which it was seen',
    'search placement impression',
    { screenName: 'Search', postId: 'a1' },
    {
      eventName: 'Content Impression',
      eventCategory: 'content',
      contentType: 'post',
      feedType: 'search',
      placement: 'discover-offers',
      isSaveable: 'FALSE',
      screenName: 'Search',
      postId: 'a1',
    },
  ],
  ['a flow names its own event', 'Flow Completed', { eventName: 'Game Completed' }, { eventName: 'Game Completed' }],
  [
    'or is called after its key',
    'Flow Completed',
    { partnerId: 'p1' },
    { eventName: 'Flow Completed', partnerId: 'p1' },
  ],
  [
    'a failed sign-in tells its code',
    'Auth Flow Error',
    { code: 'timeout' },
    { eventName: 'Auth Flow Error', eventCategory: 'account', errorCode: 'timeout' },
  ],
  [
    'a screen has every field, if only empty',
    'screen view',
    { screenPathname: '/partners/p1/view', partnerId: 'p1' },
    {
      eventName: 'screen view',
      screenPathname: '/partners/p1/view',
      partnerId: 'p1',
      ...Object.fromEntries(noFields.map((field) => [field, ''])),
    },
  ],
])('%s', (_, key, given, sent) => expect(eventDictionary[key](given)).toEqual(sent));

it('does not take what every object has for an event', () => {
  expect(isGlobalDictionaryKey('toString')).toBe(false);
});
