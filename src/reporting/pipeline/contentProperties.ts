import { WEB_BASE_URL } from '@/config';
import type { Properties } from '@/platform/analytics';

type Resolver<Result> = (id: string) => Promise<Partial<Result>>;

/** Turn identifiers into what people can read in a report. The data layer hands them in; a lookup may fail. */
export interface AnalyticsResolvers {
  partnerResolver: Resolver<{ partner: string; partnerId: string; partnerCategory: string; partnerRank: number }>;
  postResolver: Resolver<{ postId: string; postTitle: string }>;
  benefitResolver: Resolver<{
    benefitId: string;
    benefitName: string;
    benefitChannel: string;
    benefitSubdomain: string;
    benefitTags: string;
    benefitExclusivityType: string;
  }>;
  categoryResolver: Resolver<{ categoryId: string; categoryName: string; categoryParentId: string }>;
  listResolver: Resolver<{ listId: string; listName: string }>;
  campaignResolver: Resolver<{ campaignName: string; campaignInternalName: string }>;
  selfHostedScreenResolver: (
    collection: string,
    slug: string,
  ) => Promise<
    Partial<{ selfHostedScreenCollection: string; selfHostedScreenSlug: string; selfHostedScreenName: string }>
  >;
}

const nothing = async () => ({});

export const noResolvers: AnalyticsResolvers = {
  partnerResolver: nothing,
  postResolver: nothing,
  benefitResolver: nothing,
  categoryResolver: nothing,
  listResolver: nothing,
  campaignResolver: nothing,
  selfHostedScreenResolver: nothing,
};

export const calculateTrackingLinkType = (destination: string) =>
  destination.startsWith('/') || destination.startsWith(WEB_BASE_URL) ? 'internal' : 'outbound';

const perkType = (exclusivity: string | undefined) => {
  if (!exclusivity) return undefined;
  return exclusivity === 'Student' ? 'student-offer' : 'affiliate-offer';
};

async function category({ categoryResolver }: AnalyticsResolvers, id: string) {
  const { categoryId, categoryName, categoryParentId } = await categoryResolver(id);
  if (!categoryParentId) return { categoryId, categoryName };
  const parent = await categoryResolver(categoryParentId);
  return {
    categoryId,
    categoryName,
    categoryParentId: parent.categoryId,
    categoryParentName: parent.categoryName,
  };
}

async function content({ postResolver, benefitResolver }: AnalyticsResolvers, postId: string, benefitId: string) {
  if (postId) {
    const post = await postResolver(postId);
    return { contentId: post.postId, contentName: post.postTitle };
  }
  const benefit = await benefitResolver(benefitId);
  return { contentId: benefit.benefitId, contentName: benefit.benefitName };
}

async function perk({ benefitResolver }: AnalyticsResolvers, id: string) {
  const benefit = await benefitResolver(id);
  return {
    perkId: benefit.benefitId,
    perkChannel: benefit.benefitChannel,
    perkDetail: benefit.benefitName,
    perkSubdomain: benefit.benefitSubdomain,
    perkTags: benefit.benefitTags,
    perkType: perkType(benefit.benefitExclusivityType),
  };
}

/** A failed lookup counts as one that found nothing. */
async function lookUp(key: string, id: string, find: (id: string) => Promise<Properties>): Promise<Properties> {
  const unknown = { [key]: undefined };
  if (!id) return unknown;
  try {
    return { ...unknown, ...(await find(id)) };
  } catch {
    return unknown;
  }
}

/**
 * What the identifiers among an event's properties stand for. Each identifier gives way to what its lookup found, so
 * one that nobody knows has no value any more.
 */
export async function resolveContent(given: Properties, resolvers: AnalyticsResolvers): Promise<Properties> {
  const text = (field: string) => (given[field] == null ? '' : String(given[field]));
  const [postId, benefitId, link] = [text('postId'), text('benefitId'), text('linkDestination')];
  const [collection, slug] = [text('selfHostedScreenCollection'), text('selfHostedScreenSlug')];

  const groups = await Promise.all([
    lookUp('partnerId', text('partnerId'), resolvers.partnerResolver),
    lookUp('categoryId', text('categoryId'), (id) => category(resolvers, id)),
    lookUp('listId', text('listId'), resolvers.listResolver),
    lookUp('contentId', postId || benefitId, () => content(resolvers, postId, benefitId)),
    { linkType: link ? calculateTrackingLinkType(link) : undefined },
    lookUp('perkId', given.perkId == null ? benefitId : text('perkId'), (id) => perk(resolvers, id)),
    lookUp('campaignName', text('campaignName'), resolvers.campaignResolver),
    lookUp('selfHostedScreenName', collection && slug, async () => {
      const { selfHostedScreenName } = await resolvers.selfHostedScreenResolver(collection, slug);
      return { selfHostedScreenName };
    }),
  ]);
  return Object.assign({}, ...groups) as Properties;
}
