import { useEffect } from 'react';

import { postImageUrl } from '#/core/images/image-urls';
import type { FeedPage } from '#/modules/posts';
import { prefetchPhotos } from '#/ui/kit/prefetch-photos';

/** Has the first photo of each post ready before it is scrolled to. */
export function usePrefetchFeedImages(pages: FeedPage[] | undefined): void {
  const newest = pages?.at(-1)?.posts ?? [];
  const photos = newest.flatMap(({ images }) => images.slice(0, 1));
  // As one text: a like changes the page, but not its photos.
  const addresses = photos.map(({ id, photoBlobId }) => postImageUrl(id, photoBlobId)).join('\n');
  useEffect(() => {
    if (addresses) prefetchPhotos(addresses.split('\n'));
  }, [addresses]);
}
