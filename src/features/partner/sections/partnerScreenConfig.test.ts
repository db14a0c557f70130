import { type PartnerBenefitProps, type PartnerPage, buildPartnerScreenConfig } from './partnerScreenConfig';

const offer = (perkExclusivityType?: string): PartnerBenefitProps => ({
  id: 'b',
  partnerId: 'p',
  title: 'B',
  benefitImage: '',
  channel: 'online',
  type: 'perk',
  perkExclusivityType,
  tags: [],
  saveable: undefined,
});
const STUDENT = offer('Student');
const OPEN = offer();

const PAGE: PartnerPage = {
  state: 'there',
  customerLevel: 3,
  benefits: [],
  areBenefitsMissing: false,
  giveawaysIds: [],
  isGraduate: false,
  isPartnerOffersGroupingEnabled: true,
  isPartnerPetitionFormEnabled: true,
  isPartnerAvailableAtEnabled: false,
  isPartnerSimilarBrandsEnabled: false,
};

const sections = (page: Partial<PartnerPage>) => buildPartnerScreenConfig({ ...PAGE, ...page });

it.each<[string, Partial<PartnerPage>, string]>([
  ['on its way', { state: 'loading' }, 'loading'],
  ['that doesn’t exist', { state: 'not-found' }, 'page-not-found'],
  ['that can’t be had', { state: 'failed' }, 'something-went-wrong'],
  ['without offers', {}, 'no-offers-fallback-message description'],
  ['without offers, ungrouped', { isPartnerOffersGroupingEnabled: false }, 'available-offers-header description'],
  ['whose offers can’t be had', { customerLevel: 4, areBenefitsMissing: true }, 'something-went-wrong description'],
  [
    'with all there is',
    {
      benefits: [OPEN, STUDENT, offer('NonStudent'), offer('Staff')],
      giveawaysIds: ['g'],
      isPartnerAvailableAtEnabled: true,
      isPartnerSimilarBrandsEnabled: true,
    },
    'student-offers-header benefit other-offers-header benefit benefit giveaways available-at similar-brands description',
  ],
  [
    'of rank 4 without offers',
    { customerLevel: 4, giveawaysIds: ['g'] },
    'request-student-offers giveaways description',
  ],
  [
    'of rank 5 with offers for everyone',
    { customerLevel: 5, benefits: [OPEN], giveawaysIds: ['g'] },
    'other-offers-header benefit giveaways request-student-offers description',
  ],
  [
    'of rank 5 with a student offer',
    { customerLevel: 5, benefits: [STUDENT] },
    'student-offers-header benefit description',
  ],
  [
    'of rank 5, ungrouped',
    { customerLevel: 5, isPartnerOffersGroupingEnabled: false },
    'available-offers-header description',
  ],
  ['of rank 5, while requests are off', { customerLevel: 5, isPartnerPetitionFormEnabled: false }, 'description'],
  ['of rank 5, for graduates', { customerLevel: 5, isGraduate: true }, 'description'],
])('a partner %s', (_, page, types) =>
  expect(
    sections(page)
      .map(({ type }) => type)
      .join(' '),
  ).toBe(types),
);

it('has arcs around the block of offers, not inside', () => {
  const page = sections({ benefits: [STUDENT, STUDENT, OPEN], giveawaysIds: ['g'] });
  const arcs = page.map(({ backgroundProps }) => backgroundProps.leadingArcBackgroundColor);
  const gaps = page.map(({ backgroundProps }) => Boolean(backgroundProps.needsBottomSpacingForNextArc));
  expect(arcs).toEqual([...Array(5).fill(undefined), 'background_default', 'background_default']);
  expect(gaps).toEqual([...Array(4).fill(false), true, true, false]);
});
