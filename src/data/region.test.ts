import { act, waitFor } from '@testing-library/react-native';
import type { InternalAxiosRequestConfig } from 'axios';

import { MARKETPLACE_CONTENT_API_BASE_URL } from '@/config';
import { useAuthStore } from '@/member';
import { renderData } from '@/testing/renderData';
import { aBenefit, aPartner, serve, signIn, uuid } from '@/testing/services';

import { useGetEnrichedPlacementsWithEnrichedFeedPosts } from './adverts/enrichedPlacements';
import { useGetBenefit, useGetBenefitAccessDetails } from './benefits/benefits';
import { useGetEnrichedBenefits } from './benefits/enrichedBenefits';
import { useGetPartnerBenefits } from './benefits/partnerBenefits';
import { useGetRecommendations } from './benefits/recommendations';
import { useGetCategories, useGetCategory, useGetSubcategories } from './brands/categories';
import { useGetAllPartners, useGetPartner, useGetPartners } from './brands/partners';
import { useGetPayloadCMS } from './documents/documents';
import { useGetEnrichedFeed } from './feeds/enrichedFeed';
import { useGetList } from './feeds/lists';
import { useGetPost } from './feeds/posts';
import { useGetGiveaway } from './giveaways/giveaways';

const [brand, parent, offer] = [uuid('a', 1), uuid('d', 1), uuid('e', 1)];

const category = (number: number, displayName: string, parentCategoryId: string | null) => ({
  ...{ id: uuid('d', number), isEnabled: true, name: `c${number}`, order: number, displayName, parentCategoryId },
});

/** The same things in each region, under its name. */
function contentOf(region: string) {
  const named = { displayName: region };
  return {
    [`GET market/${region}/partners`]: [aPartner(1, named)],
    [`GET market/${region}/partners/${brand}`]: aPartner(1, named),
    [`GET market/${region}/categories/v2`]: [category(1, region, null), category(2, region, parent)],
    [`GET market/${region}/categories/v2/${parent}`]: category(1, region, null),
    [`GET market/${region}/lists/summer`]: { id: 'summer', title: region },
    [`GET market/${region}/posts/news`]: { id: 'news', postName: region },
    [`GET market/${region}/benefits/${offer}`]: aBenefit(1, named),
    [`GET market/${region}/benefits/only-${region}`]: aBenefit(2, named),
    [`GET market/${region}/benefits/${offer}/access-details`]: { instructions: region },
    [`GET feeds/${region}/resolved-feeds/latest-benefits`]: { items: [aBenefit(1, named)] },
    [`GET feeds/${region}/feeds/latest-benefits`]: {
      entityType: 'BENEFIT',
      items: [`${MARKETPLACE_CONTENT_API_BASE_URL}/${region}/benefits/${offer}`],
      pagination: { pageNumber: 1, totalPages: 1, totalRecords: 1 },
    },
    ...Object.fromEntries(
      [`advert-${region}`, `post-${region}`, 'everywhere'].map((id) => [
        `GET www/resources/api/${region}/placements/${id}/content`,
        { id, text: region },
      ]),
    ),
  };
}

const regionOf = ({ headers }: InternalAxiosRequestConfig) => String(headers['qx-region']);

/** Whose content each hook gives. */
function useEverything() {
  const [feed] = useGetEnrichedFeed({ feedName: 'latest-benefits', feedParams: { pageSize: 1 } });
  const { result: recommended } = useGetRecommendations({ recommendationId: 'for-you', size: 1 });
  const [slots] = useGetEnrichedPlacementsWithEnrichedFeedPosts({ placement: 'highlights', count: 3 });
  return {
    brand: useGetPartner({ partnerId: brand }).data?.displayName,
    brands: useGetPartners({ partnerIds: [brand] }).data[0]?.displayName,
    allBrands: useGetAllPartners().data?.[brand]?.displayName,
    category: useGetCategory({ identifier: parent }).data?.displayName,
    categories: useGetCategories().data?.[parent]?.displayName,
    subcategories: useGetSubcategories({ identifier: parent }).data?.[0]?.displayName,
    list: useGetList({ listId: 'summer' }).data?.title,
    post: useGetPost({ postId: 'news' }).data?.postName,
    offer: useGetBenefit({ benefitId: offer }).data?.displayName,
    conditions: useGetBenefitAccessDetails({ benefitId: offer }).data?.instructions,
    savedOffer: useGetEnrichedBenefits({ benefitIds: [offer] })[0]?.data?.benefit.displayName,
    offersOfBrand: useGetPartnerBenefits({ partnerId: brand }).data?.[0]?.displayName,
    recommended: recommended[0]?.data?.benefit.displayName,
    onlyRecommendedHere: recommended[1]?.data?.benefit.displayName,
    feed: feed.results[0]?.data?.benefit?.displayName,
    advert: slots.data[0]?.data?.content.text,
    postInSlot: slots.data[1]?.data?.content.text,
    postOfAllRegions: slots.data[2]?.data?.content.text,
    document: useGetPayloadCMS({ collectionSlug: 'app-homescreens' }).data?.docs[0],
    brandOfGiveaway: useGetGiveaway({ giveawayId: 'g1' }).data?.partner?.displayName,
  };
}

it('whoever changes their region keeps nothing of the former one', async () => {
  signIn('ada');
  serve({
    ...contentOf('GB'),
    ...contentOf('DE'),
    'GET content/giveaways/g1': { id: 'g1', partnerId: brand },
    'GET recs/recommendations': ({ params }) => [{ Id: offer }, { Id: `only-${params.regionCode}` }],
    'GET content/users/placements/highlights': (request) => ({
      placements: [{ postId: `advert-${regionOf(request)}` }],
    }),
    'GET content/posts/home-feed': (request) => ({
      posts: [`post-${regionOf(request)}`, 'everywhere'].map((id) => ({ id, type: 'image' })),
    }),
    'GET cms/api/app-homescreens': ({ params }) => ({ docs: [params.where['region.code'].contains] }),
  });
  const { result } = renderData(useEverything);
  const expectAllOf = (region: string) =>
    waitFor(() =>
      expect(result.current).toEqual(Object.fromEntries(Object.keys(result.current).map((what) => [what, region]))),
    );
  await expectAllOf('GB');
  for (const userRegion of ['DE', 'GB']) {
    act(() => useAuthStore.setState({ userRegion }));
    await expectAllOf(userRegion);
  }
});
