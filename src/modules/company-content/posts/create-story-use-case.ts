import type { PickedPhoto } from '#/core/photos/pick-photos';

import type { NewPostInput } from './create-post-use-case';
import { NoCategorySelectedError, NoServiceSelectedError } from './errors';
import type { Publisher } from './publisher';

const STORY_VISIBLE_FOR_HOURS = 24;

export interface NewStoryInput extends Omit<NewPostInput, 'caption' | 'photos' | 'showAddress'> {
  photo: PickedPhoto;
}

export class CreateStoryUseCase {
  constructor(private readonly publisher: Publisher) {}

  async execute(companyId: string, { photo, categoryIds, asArtist, serviceId, otherIds }: NewStoryInput) {
    if (categoryIds.length === 0) throw new NoCategorySelectedError();
    if (asArtist && !serviceId) throw new NoServiceSelectedError();
    const request = {
      caption: null,
      visibleForHours: STORY_VISIBLE_FOR_HOURS,
      categoryIds,
      photos: [photo],
      serviceId: asArtist ? serviceId : null,
      showAddress: false,
    };
    return this.publisher.publishOnce(companyId, request, { otherIds });
  }
}
