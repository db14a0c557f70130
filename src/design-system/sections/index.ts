export { applyAlternatingBackgroundProps } from './applyAlternatingBackgroundProps';
export { ARC_HEIGHT, AnimatedArc, type AnimatedArcProps, Arc, type ArcProps, VerticalArc } from './Arc';
export { calculateArcRadius } from './arcPaths';
export { IMAGE_ASPECT_RATIO, ImageWithBottomArc } from './ImageWithBottomArc';
export {
  OnBackground,
  SectionBackground,
  type SectionBackgroundProps,
  useIsOnDarkBackground,
} from './SectionBackground';
export { SectionTitle, SectionTitleIconContainer, type SectionTitleProps } from './SectionTitle';
