import { WEB_BASE_URL } from '@/config';

import { extractCampaignParams, extractCampaignParamsFromUrl } from './campaignParams';
import { isDeepLink } from './isDeepLink';
import { isPerkUrl } from './isPerkUrl';

it.each([
  ['/lists/a', true],
  ['quorvex://lists/a', true],
  [`${WEB_BASE_URL}/lists/a`, true],
  ['https://www.QUORVEX.localhost/?a=b', true],
  ['https://get.quorvex.localhost/offers/a', true],
  ['quorvex.localhost', true],
  ['https://www.quorvex.localhost?a=b', false],
  ['https://www.quorvex.localhost:99/', false],
  ['https://notquorvex.localhost/', false],
  ['https://quorvex.localhost.example.org/', false],
  ['https://www.quorvex.localhost@example.org/', false],
  ['otherapp://www.quorvex.localhost/', false],
  ['org.quorvex.app.auth0://id.quorvex.localhost/android/callback?code=1', false],
  ['', false],
])('%s is taken on: %s', (address, isTaken) => expect(isDeepLink(address)).toBe(isTaken));

it.each([
  ['/perks/abc', true],
  ['/partners/abc/access/online', true],
  ['/offers/abc', false],
  ['/partners/abc/view', false],
  ['https://example.org/perks/abc', false],
])('%s leads to a perk: %s', (link, isPerk) => expect(isPerkUrl(link)).toBe(isPerk));

it('picks campaign parameters as they are written', () => {
  const address = 'https://example.org/?utm_source=a%20b&utm_=x&Utm_Medium=m&other=1&utm_term=a=b&utm_id';
  expect(extractCampaignParamsFromUrl(address)).toEqual({ utm_source: 'a%20b', Utm_Medium: 'm' });
  expect(extractCampaignParams({ utm_source: 's', utm_id: 7, campaign: 'c' })).toEqual({ utm_source: 's' });
  expect(extractCampaignParams(undefined)).toEqual({});
});
