import { waitFor } from '@testing-library/react-native';

import { renderData } from '@/testing/renderData';
import { aBenefit, serve, signIn, uuid } from '@/testing/services';

import { useGetEnrichedPlacements } from './adverts/enrichedPlacements';
import { useGetBenefit, useGetBenefitAccessDetails } from './benefits/benefits';
import { useGetRecommendations } from './benefits/recommendations';
import { useGetPartner } from './brands/partners';
import { useGetList } from './feeds/lists';
import { useGetPost } from './feeds/posts';
import { useGetGiveaway } from './giveaways/giveaways';
import { useGetSaved } from './saved/savedItems';

/** A record in which the editors have filled in only what they had to. */
const bare = (record: object, emptyFields: string) => ({
  ...Object.fromEntries(emptyFields.split(' ').map((field) => [field, null])),
  ...record,
});

const [brand, offer] = [uuid('a', 1), uuid('e', 1)];
const texts = 'headline content checkBackHeader checkBackContent successfulHeader successfulContent unsuccessfulHeader';

function useRecords() {
  return {
    brand: useGetPartner({ partnerId: brand }).data,
    offer: useGetBenefit({ benefitId: offer }).data,
    conditions: useGetBenefitAccessDetails({ benefitId: offer }).data,
    recommended: useGetRecommendations({ recommendationId: 'for-you' }).result[0]?.data,
    saved: useGetSaved().data?.data[0],
    advert: useGetEnrichedPlacements({ placement: 'highlights', count: 1 })[0][0]?.data,
    giveaway: useGetGiveaway({ giveawayId: 'g1' }).data,
    list: useGetList({ listId: 'summer' }).data,
    post: useGetPost({ postId: 'news' }).data,
  };
}

it.each([
  ['left some of its fields empty', null],
  ['left a line of a list empty', [null]],
])('nothing is missing because the editors have %s', async (_, list) => {
  const content = bare({}, 'isBoosted isLimitedTimeOnly isExclusive slug subdomain description prizeDescription');
  const card = 'name type text partnerName partnerLogoUrl imageUrl benefitId partnerId subdomain link';
  const partnerFields = 'description logo header defaultPerkSubdomain customerLevel partnerRelations isEnabled';
  serve({
    [`GET market/GB/partners/${brand}`]: bare(
      { id: brand, displayName: 'Larkfield', categoryIds: list },
      partnerFields,
    ),
    [`GET market/GB/benefits/${offer}`]: bare(
      { ...aBenefit(1), content },
      'defaultImageUrl url channel startDate endDate',
    ),
    [`GET market/GB/benefits/${offer}/access-details`]: bare(
      { positiveKeyTerms: list, negativeKeyTerms: list },
      'instructions additionalInfo codeType termsAndConditions termsMode termsUrl',
    ),
    'GET recs/recommendations': [bare({ Id: offer }, 'item_id')],
    'GET saved/saved-items': [
      bare({ id: offer, type: 'PERK', createdAt: '' }, 'channel subdomain region isBoosted partnerId isAutoSaved'),
    ],
    'GET content/users/placements/highlights': {
      placements: [bare({ postId: 'p1' }, 'clickUrl impressionUrl flightId adId creativeId discloseAd experimentName')],
    },
    'GET www/resources/api/GB/placements/p1/content': bare({ id: 'p1' }, card),
    'GET content/giveaways/g1': bare(
      { id: 'g1', partnerId: brand },
      `${texts} termsAndConditions prizeDescription numberOfWinners startDate endDate additionalContentType`,
    ),
    'GET market/GB/lists/summer': bare({ id: 'summer', title: 'Summer' }, 'path'),
    'GET market/GB/posts/news': bare({ id: 'news' }, 'postName content startDate endDate'),
  });
  signIn('ada');
  const { result } = renderData(useRecords);
  const missing = () => Object.entries(result.current).flatMap(([what, record]) => (record ? [] : [what]));
  await waitFor(() => expect(missing()).toEqual([]));
});
