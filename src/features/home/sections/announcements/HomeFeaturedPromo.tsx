import { useRouter } from 'expo-router';

import { calculateHref } from '@/links';

import { FeaturedPromoSection, type FeaturedPromoSectionProps } from './FeaturedPromoSection';

type Props = FeaturedPromoSectionProps & {
  onPress?: (press: { type: 'content'; item: FeaturedPromoSectionProps }) => void;
};

/** A featured promo that opens its link. */
export function HomeFeaturedPromo({ onPress, ...item }: Props) {
  const router = useRouter();

  function open() {
    const href = calculateHref(item.featuredItem.targetUrl);
    if (!href) return;
    onPress?.({ type: 'content', item });
    router.push(href);
  }

  return <FeaturedPromoSection {...item} onPress={open} />;
}
