import type { Benefit } from '@/data';

type Common = { id: string; brandId: string; name: string };

export type SaveableBenefitProps =
  (Common & { type: 'offer' }) | (Common & { type: 'perk'; channel: string; subdomain?: string; isBoosted?: boolean });

/** Nothing for benefits that can't be saved. */
export function benefitToSaveableBenefitProps(benefit: Benefit | null | undefined): SaveableBenefitProps | undefined {
  if (!benefit) return undefined;
  const { id, type, partnerId: brandId, displayName: name, channel, content } = benefit;
  if (type === 'offer') return { id, type, brandId, name };
  if (type !== 'perk') return undefined;
  return { id, type, brandId, name, channel, subdomain: content.subdomain, isBoosted: content.isBoosted };
}
