import type { SaveableBenefitProps } from '@/cards';
import { PartnerRank } from '@/data';
import type { SectionBackgroundProps, TagProps, ThemeColorName } from '@/design-system';

/** A benefit as its card takes it. */
export interface PartnerBenefitProps {
  id: string;
  partnerId: string;
  title: string;
  benefitImage: string;
  /** "online" or "instore". */
  channel: string;
  type: string;
  /** "Student" or "NonStudent"; absent counts as the latter. */
  perkExclusivityType?: string;
  tags: TagProps[];
  /** Absent for a benefit that can't be saved. */
  saveable: SaveableBenefitProps | undefined;
}

export type OffersHeader = 'available-offers-header' | 'student-offers-header' | 'other-offers-header';

type Section =
  | { type: 'loading' }
  | { type: 'page-not-found' }
  | { type: 'something-went-wrong' }
  | { type: OffersHeader; totalOffers: number }
  | { type: 'benefit'; benefit: PartnerBenefitProps }
  | { type: 'no-offers-fallback-message' }
  | { type: 'request-student-offers' }
  | { type: 'giveaways'; giveawaysIds: string[] }
  | { type: 'available-at' }
  | { type: 'similar-brands' }
  | { type: 'description' };

type Background = SectionBackgroundProps & { backgroundColor: ThemeColorName };

export type PartnerScreenItem = Section & { backgroundProps: Background };

export interface PartnerPage {
  /** How far the partner is; the rest counts only for one that is there. */
  state: 'loading' | 'not-found' | 'failed' | 'there';
  customerLevel?: number;
  benefits: PartnerBenefitProps[];
  /** The partner's offers can't be had; `benefits` may still hold the one that a link names. */
  areBenefitsMissing: boolean;
  giveawaysIds: string[];
  isGraduate: boolean;
  isPartnerOffersGroupingEnabled: boolean;
  isPartnerPetitionFormEnabled: boolean;
  isPartnerAvailableAtEnabled: boolean;
  isPartnerSimilarBrandsEnabled: boolean;
}

const BACKGROUNDS: Partial<Record<Section['type'], ThemeColorName>> = {
  giveaways: 'background_default',
  'available-at': 'electric_blue_300',
  'similar-brands': 'lime_green_300',
  description: 'background_default',
};

const isForStudents = ({ perkExclusivityType }: PartnerBenefitProps) => perkExclusivityType === 'Student';
const isForEveryone = ({ perkExclusivityType = 'NonStudent' }: PartnerBenefitProps) =>
  perkExclusivityType === 'NonStudent';

const toSections = (benefits: PartnerBenefitProps[]) =>
  benefits.map((benefit): Section => ({ type: 'benefit', benefit }));

const group = (type: OffersHeader, benefits: PartnerBenefitProps[]): Section[] =>
  benefits.length > 0 ? [{ type, totalOffers: benefits.length }, ...toSections(benefits)] : [];

function offerSections({ benefits, customerLevel = PartnerRank.ONE, ...page }: PartnerPage): Section[] {
  if (page.areBenefitsMissing) return [...toSections(benefits), { type: 'something-went-wrong' }];
  if (!page.isPartnerOffersGroupingEnabled) {
    return [{ type: 'available-offers-header', totalOffers: benefits.length }, ...toSections(benefits)];
  }
  if (benefits.length === 0 && customerLevel <= PartnerRank.THREE) return [{ type: 'no-offers-fallback-message' }];
  return [
    ...group('student-offers-header', benefits.filter(isForStudents)),
    ...group('other-offers-header', benefits.filter(isForEveryone)),
  ];
}

/** Members may ask high-ranked partners for offers to students where they have none. */
const mayAskForOffers = ({ customerLevel = PartnerRank.ONE, benefits, ...page }: PartnerPage) =>
  customerLevel > PartnerRank.THREE &&
  page.isPartnerOffersGroupingEnabled &&
  page.isPartnerPetitionFormEnabled &&
  !page.isGraduate &&
  !page.areBenefitsMissing &&
  !benefits.some(isForStudents);

function sectionsOf(page: PartnerPage): Section[] {
  switch (page.state) {
    case 'loading':
      return [{ type: 'loading' }];
    case 'not-found':
      return [{ type: 'page-not-found' }];
    case 'failed':
      return [{ type: 'something-went-wrong' }];
    case 'there':
  }
  const request: Section[] = mayAskForOffers(page) ? [{ type: 'request-student-offers' }] : [];
  const hasOffers = page.benefits.some(isForEveryone);
  const { giveawaysIds } = page;
  const sections: (Section | false)[] = [
    ...offerSections(page),
    ...(hasOffers ? [] : request),
    giveawaysIds.length > 0 && { type: 'giveaways', giveawaysIds },
    page.isPartnerAvailableAtEnabled && { type: 'available-at' },
    page.isPartnerSimilarBrandsEnabled && { type: 'similar-brands' },
    ...(hasOffers ? request : []),
    { type: 'description' },
  ];
  return sections.filter((section) => section !== false);
}

const isHeader = ({ type }: Section) => type.endsWith('-offers-header');

/** Offers with their headlines and the request for more are one block, without arcs inside. */
const belongTogether = (upper: Section, lower: Section) =>
  isHeader(upper) ||
  (upper.type === 'benefit' &&
    (isHeader(lower) || ['benefit', 'request-student-offers', 'something-went-wrong'].includes(lower.type)));

/** The sections of a partner's page, in order, with the arcs between them. */
export function buildPartnerScreenConfig(page: PartnerPage): PartnerScreenItem[] {
  return sectionsOf(page).map((section, index, sections) => {
    const [above, below] = [sections[index - 1], sections[index + 1]];
    const backgroundColor = BACKGROUNDS[section.type] ?? 'background_secondary';
    const backgroundProps: Background = { backgroundColor };
    if (above && !belongTogether(above, section)) backgroundProps.leadingArcBackgroundColor = backgroundColor;
    if (below && !belongTogether(section, below)) backgroundProps.needsBottomSpacingForNextArc = true;
    return { ...section, backgroundProps };
  });
}
