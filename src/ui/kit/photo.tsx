import { Image, type ImageProps } from 'expo-image';

interface PhotoProps extends Omit<ImageProps, 'accessibilityLabel'> {
  /** What it shows, for whoever can't see it. Not needed beside a name. */
  alt?: string;
}

/** Fills its frame, and is kept on the device. */
export function Photo({ alt = '', ...props }: PhotoProps) {
  // Browsers get the text from the longer name only.
  return <Image contentFit="cover" cachePolicy="memory-disk" {...props} accessibilityLabel={alt} />;
}
