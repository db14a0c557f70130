import {
  calculateBenefitTagsTrackingData,
  getBenefit,
  getCategory,
  getEnrichedPartner,
  getList,
  getPayloadCMS,
  getPost,
  trimCategoryName,
} from '@/data';
import type { AnalyticsResolvers } from '@/reporting';

interface CampaignPage {
  name?: string;
  internalName?: string;
}

interface SelfHostedCollection {
  slug?: string;
  pages?: { config?: { slug?: string }; analytics?: { screenName?: string } }[];
}

async function findDocument<Document>(collectionSlug: string, field: string, value: string) {
  const params = { where: { [field]: { equals: value } }, limit: 1 };
  const { docs } = await getPayloadCMS<{ docs: Document[] }>({ collectionSlug, params });
  return docs[0];
}

/** How reports name what the app only knows by its identifier. */
export const analyticsResolvers: AnalyticsResolvers = {
  async partnerResolver(partnerId) {
    const partner = await getEnrichedPartner({ partnerId });
    return {
      partner: partner?.displayName,
      partnerId: partner?.id,
      partnerCategory: (partner?.categoryNames ?? []).filter(Boolean).join(','),
      partnerRank: partner?.customerLevel ?? undefined,
    };
  },
  async postResolver(postId) {
    const post = await getPost({ postId });
    return { postId: post?.id, postTitle: post?.content?.headline ?? post?.postName };
  },
  async benefitResolver(benefitId) {
    const benefit = await getBenefit({ benefitId });
    return {
      benefitId: benefit?.id,
      benefitName: benefit?.displayName,
      benefitChannel: benefit?.channel,
      benefitSubdomain: benefit?.content?.subdomain,
      benefitTags: calculateBenefitTagsTrackingData(benefit),
      benefitExclusivityType: benefit?.content?.perkExclusivityType,
    };
  },
  async categoryResolver(identifier) {
    const category =
      (await getCategory({ identifier })) ?? (await getCategory({ identifier: trimCategoryName(identifier) }));
    return {
      categoryId: category?.id,
      categoryName: category?.name,
      categoryParentId: category?.parentCategoryId ?? undefined,
    };
  },
  async listResolver(listId) {
    const list = await getList({ listId });
    return { listId: list?.id, listName: list?.title };
  },
  async campaignResolver(name) {
    const campaign = await findDocument<CampaignPage>('campaignPages', 'name', name);
    return { campaignName: campaign?.name, campaignInternalName: campaign?.internalName };
  },
  async selfHostedScreenResolver(collectionSlug, pageSlug) {
    const collection = await findDocument<SelfHostedCollection>('self-hosted-screens', 'slug', collectionSlug);
    const page = collection?.pages?.find(({ config }) => config?.slug === pageSlug);
    return {
      selfHostedScreenCollection: collection?.slug,
      selfHostedScreenSlug: page?.config?.slug,
      selfHostedScreenName: page?.analytics?.screenName,
    };
  },
};
