export { Image, type ImageProps } from './Image';
export { IMAGE_SIZES } from './imageSource';
export { Glow } from './Glow';
