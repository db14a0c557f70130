import { z } from 'zod';

import { listOfGood, listOfTexts } from '@/data';

const textRun = z.object({ text: z.string(), highlight: z.boolean().nullish(), bold: z.boolean().nullish() });
export type TextRun = z.output<typeof textRun>;

/** Paragraphs follow each other without a break, so only their runs count. */
const richText = z
  .array(z.looseObject({ children: listOfGood(textRun, () => {}).catch([]) }))
  .transform((paragraphs) => paragraphs.flatMap(({ children }) => children));

const picture = z.object({ url: z.string().nullish(), alt: z.string().nullish() });

const answer = z
  .object({ categoryId: z.string(), title: z.string(), partners: listOfTexts.catch([]) })
  .describe('answer of the journey');

const buttonAction = z.enum(['next', 'previous', 'finish', 'request-notification-service']);
export type JourneyButtonAction = z.output<typeof buttonAction>;

const block = z
  .discriminatedUnion('blockType', [
    z.object({ blockType: z.literal('stepper') }),
    z.object({ blockType: z.literal('heading'), text: richText }),
    z.object({ blockType: z.literal('subtitle'), text: richText }),
    z.object({ blockType: z.literal('image-block'), content: picture }),
    z.object({ blockType: z.literal('partnerlogosgrid'), content: picture }),
    z.object({ blockType: z.literal('answers'), answers: listOfGood(answer).catch([]) }),
    z.object({
      blockType: z.literal('button'),
      text: z.string(),
      action: buttonAction,
      variant: z.enum(['default', 'primary', 'secondary', 'secondary_filled', 'text']).catch('default'),
      accessibilityLabel: z.string().nullish(),
    }),
  ])
  .describe('block of the journey');
export type JourneyBlock = z.output<typeof block>;

const screen = z
  .object({
    blockType: z.enum(['journeyImageScreen', 'journeyQuestionScreen']).catch('journeyImageScreen'),
    contentBlocks: listOfGood(block).catch([]),
  })
  .describe('step of the journey');
export type JourneyScreen = z.output<typeof screen>;

export const JourneyDocumentSchema = z.looseObject({ screens: listOfGood(screen).catch([]) }).describe('journey');
