import { LinearGradient } from 'expo-linear-gradient';
import { StyleSheet } from 'react-native';

import { Image, type ImageProps } from '../image';
import { Box } from '../theme';
import { Arc } from './Arc';

/** Width to height of a cover. */
export const IMAGE_ASPECT_RATIO = 7 / 5;

interface Props {
  imageSource?: ImageProps['source'];
  /** `fill` is the colour of what follows below. */
  arc: { fill?: string };
  maxHeight?: number;
}

/** A picture over the whole width that ends in an arc, dark enough at its end for a white text. */
export function ImageWithBottomArc({ imageSource, arc, maxHeight }: Props) {
  return (
    <Box overflow="hidden" maxHeight={maxHeight}>
      <Image
        source={imageSource}
        placeholder={{ preset: 'generic' }}
        style={{ width: '100%', aspectRatio: IMAGE_ASPECT_RATIO }}
      />
      <LinearGradient colors={['transparent', 'rgba(0,0,0,0.5)']} style={StyleSheet.absoluteFill} />
      <Box position="absolute" bottom={0}>
        <Arc fill={arc.fill} />
      </Box>
    </Box>
  );
}
