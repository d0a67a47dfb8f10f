import { compareTexts } from '#/core/compare-texts';

import type { StoryGroup } from './story-schemas';

/** One picture of a company's stories. */
export interface StorySlide {
  storyId: string;
  imageId: string;
  photoBlobId: string;
  /** When its story was published. */
  createdAt: string;
  /** Its place within the story, from 0. */
  imageOrder: number;
}

/** The pictures in the order in which they play, oldest story first. */
export function storySlides({ stories }: StoryGroup): StorySlide[] {
  return [...stories]
    .sort((a, b) => compareTexts(a.createdAt, b.createdAt) || compareTexts(a.id, b.id))
    .flatMap(({ id, createdAt, images }) =>
      images.map((image, imageOrder) => ({
        storyId: id,
        imageId: image.id,
        photoBlobId: image.photoBlobId,
        createdAt,
        imageOrder,
      })),
    );
}
