import { type PayloadListResponse, readGood } from '@/data';
import { applyAlternatingBackgroundProps } from '@/design-system';

import { type AppHomeScreenBlock, AppHomeScreenSchema } from './appHomeScreenSchema';
import { HOME_SECTIONS, type HomeSection, type HomeSectionType } from './homeSections';

/** Kinds of sections that a member may not see are false here. */
export type AllowedSections = Partial<Record<HomeSectionType, boolean>>;

const readers = new Map(
  Object.entries(HOME_SECTIONS).flatMap(([type, { blocks }]) =>
    blocks.map(({ schema, read }) => [schema.shape.blockType.value, { type: type as HomeSectionType, read }]),
  ),
);

function toSection(block: AppHomeScreenBlock, number: number): HomeSection | undefined {
  const reader = readers.get(block.blockType);
  const content = reader?.read(block as never, { page: 'home', number });
  return content && ({ type: reader?.type, ...content } as HomeSection);
}

/** Announcements that want to stand among the quick links, too. */
const pillsOf = (sections: HomeSection[]) =>
  sections.flatMap((section) => (section.type === 'campaign-hub' ? (section.props.pill ?? []) : []));

/** The layout that the editors made; null when there is none that can be used. */
export function selectAndTransformRemoteConfig({ docs }: PayloadListResponse, allowed: AllowedSections) {
  const pageContent = readGood(docs[0], AppHomeScreenSchema)?.content.pageContent;
  if (!pageContent) return null;
  const isAllowed = ({ blockType }: AppHomeScreenBlock) => allowed[readers.get(blockType)!.type] !== false;
  const sections = pageContent.filter(isAllowed).flatMap((block, number) => toSection(block, number) ?? []);
  const additionalPills = pillsOf(sections);
  return applyAlternatingBackgroundProps(
    sections.map((section) => (section.type === 'quick-links' ? { ...section, props: { additionalPills } } : section)),
  );
}
