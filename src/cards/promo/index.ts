export { PromoCard, type PromoCardProps } from './PromoCard';
export type { PromoPressEvent } from './usePromoTap';
