import { z } from 'zod';

import { forms, listOfGood } from '@/data';

import { HOME_SECTIONS } from './homeSections';

type Blocks = Parameters<typeof z.discriminatedUnion>[1];

const schemas = Object.values(HOME_SECTIONS).flatMap(({ blocks }) => blocks.map(({ schema }) => schema));

/** Checked by its own kind. */
const homeBlock = z.discriminatedUnion(
  'blockType',
  schemas as unknown as Blocks,
) as unknown as (typeof schemas)[number];

/** The layout of the home screen. Blocks that fail are left out; anything else that fails refuses the document. */
export const AppHomeScreenSchema = z
  .looseObject({
    ...forms.documentFields,
    screenName: z.string(),
    name: forms.text.nullable(),
    description: forms.text.nullish(),
    content: z.object({ pageContent: listOfGood(homeBlock.describe('block of the home screen')).nullable() }),
  })
  .describe('home screen');

export type AppHomeScreenBlock = z.output<typeof homeBlock>;
