import type { Properties, ScreenEvent, TrackEvent } from '@/platform/analytics';

import { EventPipeline } from './EventPipeline';
import { type AnalyticsResolvers, noResolvers } from './contentProperties';

const benefit = {
  benefitId: 'b1',
  benefitName: '10% off',
  benefitChannel: 'online',
  benefitExclusivityType: 'Student',
};

const make = (resolvers: Partial<AnalyticsResolvers> = {}) => {
  const pipeline = new EventPipeline();
  pipeline.setResolvers({ ...noResolvers, ...resolvers });
  return {
    track: async (properties: Properties) => {
      const event = { type: 'track', event: 'Content Interaction', properties } as const;
      return ((await pipeline.execute(event, {})) as TrackEvent).properties;
    },
    screen: async (name: string, properties: Properties = {}) =>
      (await pipeline.execute({ type: 'screen', name, properties }, {})) as ScreenEvent,
  };
};

it.each<[why: string, resolvers: Partial<AnalyticsResolvers>, given: Properties, gained: Properties, lost: string[]]>([
  [
    'a benefit becomes readable, and its identifier that of a perk',
    { benefitResolver: async () => benefit },
    { benefitId: 'b1', contentName: 'card' },
    { contentId: 'b1', contentName: '10% off', perkId: 'b1', perkChannel: 'online', perkType: 'student-offer' },
    ['benefitId'],
  ],
  [
    'an unknown partner is not named',
    { partnerResolver: async () => ({ partnerCategory: '' }) },
    { partnerId: 'p1' },
    { partnerCategory: '' },
    ['partnerId'],
  ],
  [
    'a failed lookup leaves the others alone',
    {
      partnerResolver: () => Promise.reject(new Error('offline')),
      listResolver: async () => ({ listId: 'l1', listName: 'Summer' }),
    },
    { partnerId: 'p1', listId: 'l1', linkDestination: 'https://elsewhere.example' },
    { listName: 'Summer', linkType: 'outbound' },
    ['partnerId'],
  ],
  [
    'a category brings its parent',
    {
      categoryResolver: async (id) =>
        id === 'c2'
          ? { categoryId: 'c2', categoryName: 'Shoes', categoryParentId: 'c1' }
          : { categoryId: id, categoryName: 'Fashion' },
    },
    { categoryId: 'c2', linkDestination: '/lists/l1' },
    { categoryName: 'Shoes', categoryParentId: 'c1', categoryParentName: 'Fashion', linkType: 'internal' },
    [],
  ],
])('%s', async (_, resolvers, given, gained, lost) => {
  const properties = await make(resolvers).track(given);
  expect(properties).toMatchObject({ ...gained, platform: 'android', source: 'app', userState: 'Anon', region: '' });
  for (const name of lost) expect(properties).not.toHaveProperty(name);
});

it('knows on which screen something happens, also while a lookup is slow', async () => {
  let answer = (_: { partner: string }) => {};
  const { track, screen } = make({ partnerResolver: () => new Promise((resolve) => (answer = resolve)) });

  expect((await screen('/')).properties).toMatchObject({
    previousScreen: '',
    screenPathname: '/',
    screenCategory: 'home',
  });
  const partner = screen('/partners/p1/view', { partnerId: 'p1' });
  expect(await track({})).toMatchObject({ screenName: 'Content Partner - p1' });
  expect(await track({ screenName: 'Content Home Feed' })).toMatchObject({ screenName: 'Content Home Feed' });

  const saved = await screen('/saved');
  expect(saved).toMatchObject({
    name: 'My saved offers & brands',
    properties: { previousScreen: 'Content Partner - p1' },
  });
  answer({ partner: 'Larkfield' });
  expect(await partner).toMatchObject({
    name: 'Content Partner - Larkfield',
    properties: { previousScreen: 'Content Home Feed' },
  });
  expect(await track({})).toMatchObject({ screenName: 'My saved offers & brands' });
});
