import { useQuery } from '@tanstack/react-query';
import { waitFor } from '@testing-library/react-native';

import { renderData } from '@/testing/renderData';
import { sent, serve, signIn, uuid } from '@/testing/services';

import { benefitForChannelOptions, useGetBenefitAccessDetails } from './benefits/benefits';
import { useGetPartnerBenefits } from './benefits/partnerBenefits';
import { useGetRecommendations } from './benefits/recommendations';
import { useGetPayloadCMS, useGetPayloadCMSCustomEndpoint } from './documents/documents';
import { useGetFeed } from './feeds/feeds';
import { useGetList } from './feeds/lists';
import { useGetPost } from './feeds/posts';
import { useGetGiveaway } from './giveaways/giveaways';

const settingsOf = (regionCode: string) => ({
  endpoint: '/api/globals/campaignSettings/{regionCode}/landing',
  params: { path: { regionCode } },
});

/** A question that a hook asks for either of two values. */
const question = <Value>(what: string, ask: (value: Value) => unknown, one: Value, other: Value) =>
  [what, () => [ask(one), ask(other)]] as const;

it.each([
  question('feed', (feedName) => useGetFeed({ feedName, feedParams: {} }), 'new', 'popular'),
  question('filter', (filters) => useGetFeed({ feedName: 'new', feedParams: { filters } }), 'cat-food', 'cat-travel'),
  question('list', (listId) => useGetList({ listId }), 'summer', 'winter'),
  question('post', (postId) => useGetPost({ postId }), 'news', 'sale'),
  question('giveaway', (giveawayId) => useGetGiveaway({ giveawayId }), 'g1', 'g2'),
  question('perk', (name) => useQuery(benefitForChannelOptions('GB', name, 'online')), 'larkfield', 'tessel'),
  question('channel', (name) => useQuery(benefitForChannelOptions('GB', 'larkfield', name)), 'online', 'instore'),
  question('region', (code) => useQuery(benefitForChannelOptions(code, 'larkfield', 'online')), 'GB', 'DE'),
  question('offer', (benefitId) => useGetBenefitAccessDetails({ benefitId }), uuid('e', 1), uuid('e', 2)),
  question('brand', (partnerId) => useGetPartnerBenefits({ partnerId }), uuid('a', 1), uuid('a', 2)),
  question('selection', (recommendationId) => useGetRecommendations({ recommendationId }), 'for-you', 'popular'),
  question('length', (size) => useGetRecommendations({ recommendationId: 'for-you', size }), 2, 4),
  question(
    'profile',
    (anonUserId) => useGetRecommendations({ recommendationId: 'for-you', anonUserId }),
    undefined,
    '00112233-4455-6677-8899-aabbccddeeff',
  ),
  question('collection', (collectionSlug) => useGetPayloadCMS({ collectionSlug }), 'pages', 'quizzes'),
  question('language', (locale) => useGetPayloadCMS({ collectionSlug: 'pages', locale }), 'en-GB', 'de-DE'),
  question('settings', (code) => useGetPayloadCMSCustomEndpoint(settingsOf(code)), 'GB', 'DE'),
])('whoever asks for another %s doesn’t get the answer to the first one', async (_, useBoth) => {
  serve({});
  signIn('ada');
  renderData(useBoth);
  await waitFor(() => expect(new Set(sent.map(({ url, params }) => url + JSON.stringify(params))).size).toBe(2));
});
