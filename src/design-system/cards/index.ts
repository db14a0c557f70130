export { Card, type CardProps } from './Card';
export { CardContent } from './CardContent';
export { CardMedia, type CardMediaProps } from './CardMedia';
export { type CardOrientation, CardOrientationContext, useCardOrientation } from './cardOrientation';
export { Tag, type TagProps } from './Tag';
