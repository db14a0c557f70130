import { aBenefit } from '@/testing/services';
import { calculateBenefitTags, calculateBenefitTagsTrackingData } from './benefitTags';
import { transformMarketplaceBenefitResponseToBenefitResponse as normalise } from './normaliseBenefit';
import { calculateTimespanUnits, calculateUTCTimespanFromNow } from './timeSpans';

const HOUR = 3_600_000;
const DAY = 24 * HOUR;

beforeEach(() => jest.useFakeTimers({ now: new Date('2025-03-01T12:00:00.400Z') }));
afterEach(() => jest.useRealTimers());

it.each([
  ['2025-03-01T12:00:00.999Z', 0],
  ['2025-03-01T12:00:01.000Z', 1000],
  ['2025-02-28T12:00:00Z', -DAY],
  [Date.UTC(2025, 2, 2, 12), DAY],
])('%s is %d ms away', (date, span) => expect(calculateUTCTimespanFromNow(date)).toBe(span));

it('counts a span in whole units, never below nothing', () => {
  expect(() => calculateUTCTimespanFromNow('soon')).toThrow('Invalid date input');
  expect(calculateTimespanUnits(1.5 * HOUR)).toEqual({ days: 0, hours: 1, minutes: 90, seconds: 5400 });
  expect(calculateTimespanUnits(-DAY)).toEqual({ days: 0, hours: 0, minutes: 0, seconds: 0 });
});

const endsIn = (span: number) => aBenefit(1, { endDate: new Date(Date.now() + span).toISOString() });

it.each([
  ['30 days and 23 hours', () => endsIn(30 * DAY + 23 * HOUR), 'limited-time-only'],
  ['31 days', () => endsIn(31 * DAY), undefined],
  ['the past', () => endsIn(-1000), undefined],
  ['an unreadable date', () => aBenefit(1, { endDate: 'soon' }), undefined],
  ['no date, though marked as limited', () => aBenefit(1, { content: { isLimitedTimeOnly: true } }), undefined],
  [
    'ten days, with every tag',
    () => ({ ...endsIn(10 * DAY), content: { isBoosted: true, isExclusive: true } }),
    'limited-time-only,exclusive,boosted',
  ],
])('tags of a benefit that ends in %s', (_, benefit, tags) =>
  expect(calculateBenefitTagsTrackingData(benefit())).toBe(tags),
);

it('gives benefits of all kinds one shape', () => {
  const content = { isBoosted: true, slug: 's', subdomain: 'd', description: 'D', prizeDescription: 'P', secret: 1 };
  const served = aBenefit(1, { channel: 'instore', extra: 1, content });
  expect(normalise(served)).toEqual({
    ...served,
    defaultImageUrl: '',
    content: { isBoosted: true, slug: 's', subdomain: 'd', perkExclusivityType: 'Student' },
  });
  expect(normalise({ ...served, type: 'offer' })).toMatchObject({
    channel: 'online',
    content: { description: 'D', slug: 's', isExclusive: true, perkExclusivityType: 'Student' },
  });
  expect(normalise({ ...served, type: 'competition' })?.content).toEqual({ description: 'D', prizeDescription: 'P' });
  expect(normalise({ ...served, type: 'survey' })).toBeNull();
  expect(calculateBenefitTags(normalise(undefined))).toEqual([]);
});
