import { z } from 'zod';

/** A text that an editor may leave empty: then it's null. */
export const text = z.string().transform((value) => value || null);
export const colour = z.string().regex(/^#[0-9a-f]{6}$/i);
export const link = z.string().regex(/^(\.\.?\/|\/\/)|:/);

export const region = z.union([
  z.string(),
  z.object({ id: z.string(), code: z.string(), updatedAt: z.string(), createdAt: z.string() }),
]);

/** What every document carries. */
export const documentFields = {
  id: z.string(),
  region,
  updatedAt: z.string(),
  createdAt: z.string(),
  _status: z.enum(['draft', 'published']).nullable(),
};

const namedBlock = <Kind extends string>(kind: Kind) => ({
  blockType: z.literal(kind),
  blockName: text.nullish(),
});

export const block = <Kind extends string, Shape extends z.ZodRawShape>(kind: Kind, fields: Shape) =>
  z.object({ ...namedBlock(kind), id: text.nullable(), ...fields });

/** For the kinds that editors' older documents hold without an identifier. */
export const blockWithoutId = <Kind extends string, Shape extends z.ZodRawShape>(kind: Kind, fields: Shape) =>
  z.object({ ...namedBlock(kind), id: text.nullish(), ...fields });

export const analytics = z.object({ placement: z.string() });

const personalisation = {
  fillWithRandom: z.boolean(),
  showToAnonymousUsers: z.boolean().nullish(),
  bloomreachAnonUserId: text.nullish(),
};

/** A hub can do without recommendations, a personalised list can't. */
export const hubPersonalisation = z.object({ recommendationId: z.string().nullable(), ...personalisation });

/** Used on the home screen and on campaign pages. */
export const personalisedList = block('app-personalised-list-section', {
  title: z.string(),
  size: z.number(),
  personalisation: z.object({ recommendationId: z.string(), ...personalisation }),
  fallback: z.discriminatedUnion('type', [
    z.object({ title: z.string(), type: z.literal('list'), list: z.string(), feed: z.null(), filters: z.null() }),
    z.object({
      title: z.string(),
      type: z.literal('feed'),
      list: z.null(),
      feed: z.string(),
      filters: z.string().nullable(),
    }),
  ]),
  analytics,
  sectionActionTitle: z.string().nullish(),
  seeAllSize: z.number().nullish(),
});

/** A section's own colour, if its block has one. */
export const withColour = (backgroundColor: string | null) =>
  backgroundColor ? { backgroundProps: { backgroundColor } } : {};
