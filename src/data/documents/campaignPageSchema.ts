import { z } from 'zod';

import { listOfGood } from '../answers';
import { analytics, block, blockWithoutId, colour, documentFields, personalisedList, text } from './forms';

const richText = z.array(z.looseObject({}));

const campaignBlock = z.discriminatedUnion('blockType', [
  block('ad-slot', {
    title: z.string(),
    subtitle: text.nullable(),
    adSettings: z.object({ keywords: z.string(), count: z.number(), placement: z.literal('campaignPages') }),
    analytics,
    visualSettings: z.object({
      icon: text.nullable(),
      colour: colour.nullable(),
      uiType: z.enum(['benefit', 'post']),
    }),
  }),
  personalisedList,
  block('faqs', {
    variant: z.string(),
    faq: z.array(z.object({ question: richText, answer: richText, tracking: text.nullable(), id: text.nullable() })),
  }),
  block('feed-section', {
    variant: z.string(),
    title: z.string(),
    subtitle: z.string(),
    viewMoreUrl: z.string(),
    buttonText: text.nullable(),
    feed: z.string(),
    filters: z.string(),
    displayFormat: z.enum(['benefitTile', 'perkTile']).nullable(),
    noOfItemsToDisplay: z.number(),
    analytics,
  }),
  block('partners-block', {
    analytics,
    partners: z.unknown(),
    _partners: z.array(z.object({ partnerId: z.string(), id: text.nullable() })),
  }),
  blockWithoutId('fullbleed-promo', {
    heading: z.object({ text: text.nullable(), colour: colour.nullable() }).optional(),
    targetUrl: text,
    backgroundImageUrl: z.string(),
    partnerImageUrl: text.nullable(),
  }),
]);

/** A campaign page. Blocks that fail are left out; anything else that fails refuses the page. */
export const CampaignPageSchema = z
  .looseObject({
    ...documentFields,
    internalName: z.string(),
    displayName: z.string(),
    name: z.string(),
    header: z.object({
      heading: z.string(),
      subtitle: text.nullable(),
      background: z.object({ image: text.nullable(), colour: colour.nullable() }),
    }),
    // Quietly: the campaign's own screen draws kinds that aren't known here.
    pageContent: listOfGood(campaignBlock, () => {}).nullable(),
    seo: z.object({ pageTitle: z.string(), metaDescription: z.string() }),
    config: z.object({ dateSettings: z.object({ startDate: text.nullable(), endDate: text.nullable() }).nullable() }),
  })
  .describe('campaign page');
