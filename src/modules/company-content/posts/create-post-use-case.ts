import type { PickedPhoto } from '#/core/photos/pick-photos';
import type { LastTry } from '#/core/query/save-new-record';

import { NoCategorySelectedError, NoPhotosError, NoServiceSelectedError, TooManyPhotosError } from './errors';
import type { Publisher } from './publisher';

export const MAX_POST_PHOTOS = 3;

export interface NewPostInput extends LastTry {
  caption: string | null;
  categoryIds: readonly string[];
  photos: readonly PickedPhoto[];
  /** It is published as the work of whoever publishes it. */
  asArtist: boolean;
  serviceId: string | null;
  showAddress: boolean;
}

export class CreatePostUseCase {
  constructor(private readonly publisher: Publisher) {}

  async execute(companyId: string, { asArtist, serviceId, ...post }: NewPostInput) {
    if (post.categoryIds.length === 0) throw new NoCategorySelectedError();
    if (post.photos.length === 0) throw new NoPhotosError();
    if (post.photos.length > MAX_POST_PHOTOS) throw new TooManyPhotosError();
    if (asArtist && !serviceId) throw new NoServiceSelectedError();
    const request = { ...post, visibleForHours: null, serviceId: asArtist ? serviceId : null };
    return this.publisher.publishOnce(companyId, request, post);
  }
}
