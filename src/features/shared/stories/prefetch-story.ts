import { postImageUrl } from '#/core/images/image-urls';
import { resumePoint, type StoryGroup, type StorySeenMark, storySlides } from '#/modules/feed';
import { prefetchPhotos } from '#/ui/kit/prefetch-photos';

/** Has the picture ready with which the company's stories will begin. */
export function prefetchStory(group: StoryGroup, seen: StorySeenMark | undefined): void {
  const slides = storySlides(group);
  const first = slides[resumePoint(slides, seen) ?? 0];
  if (first) prefetchPhotos([postImageUrl(first.imageId, first.photoBlobId)]);
}
