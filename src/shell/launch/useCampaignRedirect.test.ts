import { campaignNow } from './useCampaignRedirect';

const inDays = (days: number) => new Date(Date.now() + days * 86_400_000).toISOString();
const spring = { name: 'spring', redirectAnonHomepage: true };

it.each([
  ['without dates', spring, false, 'spring'],
  ['between its dates', { ...spring, startDate: inDays(-1), endDate: inDays(1) }, false, 'spring'],
  ['after its end', { ...spring, startDate: inDays(-2), endDate: inDays(-1) }, false, undefined],
  ['with an unreadable date', { ...spring, startDate: 'soon', endDate: inDays(1) }, false, undefined],
  ['for members only, seen by a visitor', { name: 'spring' }, false, undefined],
  ['for members only, seen by a member', { name: 'spring' }, true, 'spring'],
  ['of a region that has none', {}, true, undefined],
])('a campaign %s', (_, settings, isSignedIn, name) => expect(campaignNow(settings, isSignedIn)).toBe(name));
