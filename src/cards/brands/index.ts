export { BrandCard, type BrandCardProps } from './BrandCard';
