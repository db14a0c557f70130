export { CategoryScreen } from './CategoryScreen';
export { ListStack } from './ListStack';
export { BenefitGrid } from './grid/BenefitGrid';
export { useBenefitFeed } from './grid/useBenefitFeed';
