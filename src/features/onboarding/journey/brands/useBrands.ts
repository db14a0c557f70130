import { type PartnerRecord, useGetPartners } from '@/data';

export interface Brand {
  id: string;
  /** Absent while it's loading. */
  partner?: PartnerRecord;
}

/** The brands that exist. Those still on their way keep their place. */
export function useBrands(partnerIds: string[]) {
  const { data, stages } = useGetPartners({ partnerIds });
  const brands = partnerIds.flatMap((id, index): Brand[] => {
    const partner = data[index];
    if (partner) return [{ id, partner }];
    return stages[index] === 'loading' ? [{ id }] : [];
  });
  return { brands, isLoading: stages.includes('loading') };
}
