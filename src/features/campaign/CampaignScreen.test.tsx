import { fireEvent, screen } from '@testing-library/react-native';

import { openRoute } from '@/testing/openRoute';
import { aPartner, uuid } from '@/testing/services';
import { WEB_BASE_URL } from '@/config';
import { segment } from '@/reporting';

import { CampaignScreen } from './CampaignScreen';
import { CampaignStack } from './CampaignStack';

const brands = {
  ...{ blockType: 'save-partners', title: 'Brands to save', analytics: { placement: 'brands' } },
  partners: [uuid('a', 1), uuid('a', 1), 'gone'],
};
const promo = {
  ...{ blockType: 'fullbleed-promo', backgroundImageUrl: 'a.png', heading: { text: 'Big day', colour: '#FFFFFF' } },
  targetUrl: `${WEB_BASE_URL}/GB/en-GB/lists/summer`,
};
const page = (dateSettings = {}) => ({
  docs: [
    { name: 'spring', header: { heading: 'Spring savings' }, config: { dateSettings }, pageContent: [brands, promo] },
  ],
});

const open = (answer: object | number) =>
  openRoute({ 'campaigns/_layout': CampaignStack, 'campaigns/[name]': CampaignScreen }, '/campaigns/spring', {
    'GET cms/api/campaignPages': answer,
    [`GET market/GB/partners/${uuid('a', 1)}`]: aPartner(1),
  });

it.each([
  ['a brand', 'Brand 1', `/partners/${uuid('a', 1)}/view`, { placement: 'spring-brands', position: '0,0' }],
  ['a promo', 'Big day', '/lists/summer', { placement: 'fullbleed-promo', position: 1 }],
])('leads to %s', async (_, text, path, report) => {
  const trackEvent = jest.spyOn(segment, 'trackEvent').mockResolvedValue();
  const app = await open(page());
  fireEvent.press(screen.getByText(text));
  expect(app.getPathname()).toBe(path);
  expect(trackEvent).toHaveBeenCalledWith(expect.objectContaining(report));
});

it.each([
  ['that is over', page({ endDate: '2020-01-01T00:00:00Z' }), 'Home tab'],
  ['that doesn’t exist', { docs: [] }, 'Page not found'],
  ['that can’t be reached', 500, 'Refresh'],
])('a campaign %s', async (_, answer, text) => {
  await open(answer);
  expect(screen.getByText(text)).toBeTruthy();
});
