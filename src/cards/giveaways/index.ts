export { GiveawayCard, type GiveawayCardProps } from './GiveawayCard';
export { GiveawayCardHorizontal, type GiveawayCardHorizontalProps } from './GiveawayCardHorizontal';
export { GiveawayTag } from './GiveawayTag';
