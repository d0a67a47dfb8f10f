import { Image } from 'expo-image';

/** Has pictures ready before they are shown. One that doesn't come now is fetched when it is. */
export function prefetchPhotos(addresses: string[]): void {
  Image.prefetch(addresses, 'memory-disk').catch(() => {});
}
