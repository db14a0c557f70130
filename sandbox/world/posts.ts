import { findBenefit } from './benefits';
import { findFeed } from './feeds';
import { benefitId, partnerId } from './identifiers';
import { findPartner, partners } from './partners';
import categories from './categories.json';
import placements from './placements.json';
import samples from './posts.json';

interface PostSample {
  id: string;
  name: string;
  headline?: string;
  text: string;
  picture: string;
  partner?: string;
  benefit?: string;
  /** Leads to the partner's page, not to one of its benefits. */
  isPage?: boolean;
  link?: string;
  type?: string;
  isVideo?: boolean;
  /** Named by the ad server or a feed, but gone from the web site. */
  hasNoContent?: boolean;
}

const posts: PostSample[] = samples;
const find = (id: string | undefined) => posts.find((post) => post.id === id);

export function findPost(id: string | undefined) {
  const post = find(id);
  return (
    post && {
      id: post.id,
      postName: post.name,
      content: { headline: post.headline ?? post.text },
      startDate: '@now-5d',
      endDate: '@now+5d',
    }
  );
}

export function findPostContent(id: string | undefined) {
  const post = find(id);
  if (!post || post.hasNoContent) return undefined;
  const partner = post.partner ? findPartner(partnerId(post.partner)) : undefined;
  return {
    id: post.id,
    name: post.name,
    type: post.type ?? (post.isVideo ? 'video' : 'image'),
    text: post.text,
    partnerName: partner?.displayName ?? '',
    partnerLogoUrl: partner?.logo ?? '',
    imageUrl: `{images}/${post.picture}.svg`,
    benefitId: post.benefit ? benefitId(post.benefit) : '',
    partnerId: partner?.id ?? '',
    subdomain: post.isPage ? partner?.defaultPerkSubdomain : '',
    link: post.link ?? '',
  };
}

function partnersOf(name: string): string[] {
  const category = categories.find((it) => it.name === name);
  if (category) return partners.filter(({ categoryIds }) => categoryIds.includes(category.id)).map(({ id }) => id);
  return findFeed(`list-${name}`, '')?.items.flatMap((id) => findBenefit(id)?.benefit.partnerId ?? []) ?? [];
}

/** Editorial posts: all of them, or those about the brands of a category or a list. */
export function findPosts(categoryOrList?: string) {
  const wanted = categoryOrList === undefined ? undefined : partnersOf(categoryOrList);
  return posts
    .filter(
      ({ id, partner }) => id.startsWith('post-') && (!wanted || (partner && wanted.includes(partnerId(partner)))),
    )
    .map(({ id, isVideo }) => ({ id, type: isVideo ? 'video' : 'image' }));
}

/** What the ad server decides for a place in the app. */
export function findPlacements(name: string | undefined) {
  const ids = Object.entries(placements).find(([placement]) => placement === name)?.[1];
  return ids?.map((postId) => {
    const number = postId.replace(/\D/g, '');
    return {
      postId,
      clickUrl: `{ads}/c/${number}`,
      impressionUrl: `{ads}/i/${number}`,
      flightId: `f${number}`,
      adId: `a${number}`,
      advertiserId: `v${number}`,
      priorityId: `p${number}`,
      creativeId: `k${number}`,
      discloseAd: Number(number) % 2 === 1,
      experimentName: 'exp',
      experimentVariant: 'B',
      thirdPartyImpressionUrl: '',
      thirdPartyClickUrl: '',
    };
  });
}
