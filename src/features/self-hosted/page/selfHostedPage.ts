import { z } from 'zod';

import { listOfGood, readGood } from '@/data';
import { theme } from '@/design-system';

const text = z
  .string()
  .nullish()
  .transform((value) => value || undefined);
const points = z
  .number()
  .nullish()
  .transform((value) => value ?? 0);

/** Also nothing, and no field at all. */
const anything = z.unknown().optional();

/** Editors write the names of variants by hand: one that the theme doesn't know counts as none. */
const variantOf = <Name extends string>(variants: Record<Name, unknown>) =>
  anything.transform((name) => (Object.hasOwn(variants, String(name)) ? (name as Name) : undefined));

const { defaults, ...textVariants } = theme.textVariants;
const lettering = { color: text, variant: variantOf(textVariants) };

const plainBlock = z.discriminatedUnion('blockType', [
  z.object({ blockType: z.literal('apple-pay-button') }),
  z.object({
    blockType: z.literal('button'),
    text,
    action: text,
    variant: variantOf(theme.buttonVariants),
    link: text,
    accessibilityLabel: text,
  }),
  z.object({ blockType: z.literal('curved-image-block'), url: text }),
  z.object({ blockType: z.literal('rich-text'), content: anything, ...lettering }),
  z.object({ blockType: z.literal('text'), content: text, ...lettering }),
  z.object({ blockType: z.literal('image-block'), url: text, alt: text, height: points, width: points }),
  z.object({ blockType: z.literal('spacer'), height: points }),
]);

interface ArcSection {
  blockType: 'arc-section';
  backgroundColour?: string;
  contentBlocks: SelfHostedBlock[];
}

export type SelfHostedBlock = z.output<typeof plainBlock> | ArcSection;

const arcSection: z.ZodType<ArcSection> = z.object({
  blockType: z.literal('arc-section'),
  backgroundColour: text,
  contentBlocks: z.lazy(() => blocks),
});

/** Quietly without kinds that this version of the app doesn't know. */
const blocks: z.ZodType<SelfHostedBlock[]> = anything
  .transform((list) => (Array.isArray(list) ? list : []))
  .pipe(listOfGood<SelfHostedBlock>(z.union([plainBlock, arcSection]), () => {}));

const PageSchema = z
  .object({
    config: z.object({ slug: z.string(), headerColour: text, backgroundColour: text }),
    contentBlocks: blocks,
    footerBlock: blocks,
  })
  .describe('self-hosted page');

export type SelfHostedPage = z.output<typeof PageSchema>;

/** Pages that belong together are one document. */
export interface SelfHostedCollection {
  pages?: unknown;
}

const slugOf = (page: { config?: { slug?: unknown } } | null) => page?.config?.slug;

export const findPage = ({ pages }: SelfHostedCollection, slug: string) =>
  readGood(Array.isArray(pages) ? pages.find((page) => slugOf(page) === slug) : undefined, PageSchema);
