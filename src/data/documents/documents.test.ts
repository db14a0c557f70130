import { act, waitFor } from '@testing-library/react-native';

import { useAuthStore } from '@/member';

import { renderData } from '@/testing/renderData';
import { requests, sent, serve } from '@/testing/services';
import { getPayloadCMS, prefetchGetPayloadCMS, useGetPayloadCMS, useGetPayloadCMSCustomEndpoint } from './documents';

it('asks for the member’s region and language, whatever the caller wants of the region', async () => {
  serve({ 'GET cms/api/campaignPages': { docs: [] } });
  const where = { name: { equals: 'spring' }, 'region.code': { contains: 'ALL' } };
  await getPayloadCMS({ collectionSlug: 'campaignPages', params: { where, limit: 1 }, regionCode: 'gb' });
  expect(sent[0]?.params).toEqual({
    limit: 1,
    locale: 'en-GB',
    where: { name: { equals: 'spring' }, 'region.code': { contains: 'GB' } },
  });
});

it('a screen finds what start-up has fetched', async () => {
  serve({ 'GET cms/api/app-homescreens': { docs: ['home'] } });
  await prefetchGetPayloadCMS({ collectionSlug: 'app-homescreens' });
  const { result } = renderData(() =>
    useGetPayloadCMS({ collectionSlug: 'app-homescreens', select: ({ docs }) => docs[0] }),
  );
  expect(result.current.data).toBe('home');
  expect(requests).toHaveLength(1);
});

it('an open page follows the member’s language', async () => {
  serve({ 'GET cms/api/pages': ({ params }) => ({ docs: [params.locale] }) });
  const { result } = renderData(() => useGetPayloadCMS({ collectionSlug: 'pages' }));
  for (const userLocale of ['de-DE', 'en-GB']) {
    act(() => useAuthStore.setState({ userLocale }));
    await waitFor(() => expect(result.current.data?.docs).toEqual([userLocale]));
  }
});

it.each([
  ['DE', { name: 'herbst' }, 'herbst'],
  ['GB', 404, 'none'],
])('settings of %s', async (regionCode, answer, name) => {
  serve({ [`GET cms/api/globals/campaignSettings/${regionCode}/landing`]: answer });
  const { result } = renderData(() =>
    useGetPayloadCMSCustomEndpoint({
      endpoint: '/api/globals/campaignSettings/{regionCode}/landing',
      params: { path: { regionCode } },
      select: (settings: { name?: string }) => settings.name ?? 'none',
    }),
  );
  await waitFor(() => expect(result.current.data).toBe(name));
  expect(sent[0]?.params).toEqual({});
});
