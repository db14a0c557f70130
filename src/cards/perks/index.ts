export { PerkCard, type PerkCardProps, TILE_HEIGHT, TILE_WIDTH } from './PerkCard';
export { PERK_TILE_HORIZONTAL_HEIGHT, PerkCardHorizontal, type PerkCardHorizontalProps } from './PerkCardHorizontal';
export { PerkText } from './PerkText';
