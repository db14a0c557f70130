import type { BenefitAccessDetails } from '@/data';

export interface BenefitKeyTerm {
  label: string;
  type: 'positive' | 'negative';
}

/** What speaks for a benefit, then what limits it. */
export const keyTermsOf = (details: BenefitAccessDetails | null | undefined): BenefitKeyTerm[] => [
  ...(details?.positiveKeyTerms ?? []).map((label) => ({ label, type: 'positive' as const })),
  ...(details?.negativeKeyTerms ?? []).map((label) => ({ label, type: 'negative' as const })),
];
