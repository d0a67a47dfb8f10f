import { useEffect } from 'react';

import { postImageUrl } from '#/core/images/image-urls';
import type { FeedPage } from '#/modules/feed';
import { prefetchPhotos } from '#/ui/kit/prefetch-photos';

/** The photos in view come first, and so does the rest of the first screen. */
const PAUSE_MS = 500;

/** Has the first photo of each post ready before it is scrolled to. */
export function usePrefetchFeedImages(pages: FeedPage[] | undefined): void {
  const newest = pages?.at(-1)?.posts ?? [];
  const photos = newest.flatMap(({ images }) => images.slice(0, 1));
  // As one text: a like changes the page, but not its photos.
  const addresses = photos.map(({ id, photoBlobId }) => postImageUrl(id, photoBlobId)).join('\n');
  useEffect(() => {
    if (!addresses) return;
    const later = setTimeout(() => prefetchPhotos(addresses.split('\n')), PAUSE_MS);
    return () => clearTimeout(later);
  }, [addresses]);
}
