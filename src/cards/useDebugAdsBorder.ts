import { theme } from '@/design-system';
import { useDebugAdsStore } from '@/member';

/**
 * Outlines what came from the ad server while staff ask for it. Content from there says whether it's marked as an
 * advert, and either answer tells its origin; other content has none.
 */
export function useDebugAdsBorder(debugAds: boolean | undefined, borderRadius: number) {
  const isOn = useDebugAdsStore((state) => state.showDebugAds);
  if (!isOn || debugAds === undefined) return undefined;
  return { borderWidth: 5, borderColor: theme.colors.brand_sunburst_yellow, borderRadius };
}
