export { GiveawayCard, type GiveawayCardProps } from './GiveawayCard';
export { GiveawayCardHorizontal, type GiveawayCardHorizontalProps } from './GiveawayCardHorizontal';
export { GiveawaySection, type GiveawayPressEvent, type GiveawaySectionProps } from './GiveawaySection';
export { GiveawaySectionHome, type GiveawaySectionHomeProps } from './GiveawaySectionHome';
export { GiveawayTag } from './GiveawayTag';
