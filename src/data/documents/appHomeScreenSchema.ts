import { z } from 'zod';

import { listOfGood } from '../answers';
import { CampaignPageSchema } from './campaignPageSchema';
import {
  analytics,
  block,
  blockWithoutId,
  colour,
  documentFields,
  hubPersonalisation,
  link,
  personalisedList,
  text,
} from './forms';

const adverts = {
  placement: z.enum(['campaignPages', 'topposts', 'highlights', 'search']),
  keywords: z.string(),
  count: z.number(),
};

const hubTile = { colour: colour.nullable(), includeInQuickLinks: z.boolean(), image: text.nullable() };
const optionalTitle = { title: text.nullable() };

const homeBlock = z.discriminatedUnion('blockType', [
  block('app-promo-carousel-block', adverts),
  block('app-category-quick-links', {}),
  block('app-hub-feed-section', {
    ...optionalTitle,
    personalised: z.boolean(),
    personalisation: hubPersonalisation,
    feed: z.string(),
    filters: z.string(),
    analytics: analytics.optional(),
  }),
  block('app-perk-list-section', { ...optionalTitle, list: z.string() }),
  block('app-campaign-hub-section', { ...optionalTitle, ...hubTile, campaignPage: CampaignPageSchema }),
  block('app-disrupter-hub-section', { ...optionalTitle, ...hubTile, destination: link }),
  block('app-giveaway-section', optionalTitle),
  block('app-lifecycle-management-section', optionalTitle),
  block('app-placement-section', { ...adverts, title: z.string() }),
  block('app-saved-offers-homepage-section', { title: z.string() }),
  personalisedList,
  blockWithoutId('leaderboard', {
    title: z.string(),
    source: z.object({
      type: z.enum(['bloomreach-anon', 'bloomreach-personalised']),
      recommendationId: z.string(),
      bloomreachAnonUserId: text.nullish(),
    }),
    section: z.object({
      variant: z.enum(['leaderboard', 'rail']),
      size: z.number(),
      backgroundColour: colour.nullable(),
    }),
    list: z.object({ size: z.number(), headerColour: colour.nullable() }),
  }),
  blockWithoutId('featured-promo', {
    section: z.object({ title: z.string(), backgroundColour: colour.nullable() }),
    featuredItem: z.object({ title: z.string(), text: z.string(), imageUrl: z.string(), targetUrl: z.string() }),
  }),
  blockWithoutId('bloomreach-content-block', { text: z.string() }),
]);

/** The layout of the home screen. Blocks that fail are left out; anything else that fails refuses the document. */
export const AppHomeScreenSchema = z.looseObject({
  ...documentFields,
  screenName: z.string(),
  name: text.nullable(),
  description: text.nullish(),
  content: z.object({ pageContent: listOfGood(homeBlock).nullable() }),
});

export type AppHomeScreenBlock = z.output<typeof homeBlock>;
