export { CategoryScreen } from './CategoryScreen';
export { BenefitGrid } from './grid/BenefitGrid';
export { NoOffers } from './grid/NoOffers';
export { useBenefitFeed } from './grid/useBenefitFeed';
