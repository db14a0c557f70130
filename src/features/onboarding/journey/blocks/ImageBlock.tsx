import { IMAGE_SIZES, Image } from '@/design-system';

interface Props {
  url?: string | null;
  alt?: string | null;
}

/** Fills the room that the other blocks leave. */
export function ImageBlock({ url, alt }: Props) {
  const uri = url?.split('?')[0]; // the image host is asked for a size of our own
  return (
    <Image
      testID="image-block"
      source={uri ? { uri, width: IMAGE_SIZES.medium3x } : undefined}
      alt={alt || undefined}
      contentFit="contain"
      transition={300}
      style={{ flex: 1, width: '100%' }}
    />
  );
}
