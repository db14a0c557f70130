import { z } from 'zod';

import { type PayloadListResponse, readGood } from '@/data';
import { isColorLight } from '@/design-system';
import { isCampaignLive } from '@/sections';

import { applyCampaignSectionArcs } from './applyCampaignSectionArcs';
import { CAMPAIGN_SECTIONS, type CampaignSection } from './campaignSections';
import { colour, maybeWords, words } from './fields';

const CampaignPageDocument = z
  .object({
    name: words,
    header: z.object({
      heading: words,
      subtitle: maybeWords,
      background: z.object({ image: maybeWords, colour }).nullish(),
    }),
    pageContent: z.array(z.unknown()).nullish(),
    config: z.object({ dateSettings: z.object({ startDate: maybeWords, endDate: maybeWords }).nullish() }).nullish(),
  })
  .describe('campaign page');

const readers = new Map(
  Object.entries(CAMPAIGN_SECTIONS).flatMap(([type, { blocks }]) =>
    blocks.map(({ schema, read }) => [schema.shape.blockType.value, { type, schema, read }]),
  ),
);

const kindOfBlock = (block: unknown) => String((block as { blockType?: unknown } | null)?.blockType);

/** Nothing for kinds that the app doesn't know, and for a block that lacks what its kind can't do without. */
function toSection(block: unknown, page: string, number: number): CampaignSection | undefined {
  const reader = readers.get(kindOfBlock(block));
  const fields = reader && readGood(block, reader.schema.describe('block of a campaign page'));
  const content = fields && reader.read(fields as never, { page, number });
  return content && ({ type: reader?.type, ...content } as CampaignSection);
}

/** A campaign’s page as the editors laid it out; null when there is none that can be used. */
export function selectAndTransformConfig({ docs }: PayloadListResponse) {
  const document = readGood(docs[0], CampaignPageDocument);
  if (!document) return null;
  const { name, header, config } = document;
  const headerColour = header.background?.colour;
  // Adverts are told apart by the number of their block, so those that show nothing count, but questions never did.
  const blocks = (document.pageContent ?? []).filter((block) => kindOfBlock(block) !== 'faqs');
  return {
    navigationBar: {
      title: header.heading,
      backgroundColor: headerColour,
      isLight: headerColour ? Boolean(isColorLight(headerColour)) : undefined,
    },
    header: { title: header.heading, subtitle: header.subtitle, imageUrl: header.background?.image },
    content: applyCampaignSectionArcs(blocks.flatMap((block, number) => toSection(block, name, number) ?? [])),
    isLive: isCampaignLive(config?.dateSettings?.startDate, config?.dateSettings?.endDate),
  };
}

export type CampaignScreenConfig = NonNullable<ReturnType<typeof selectAndTransformConfig>>;
