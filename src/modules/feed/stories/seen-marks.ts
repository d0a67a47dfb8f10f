import { compareTexts } from '#/core/compare-texts';

import type { StoryGroup } from './story-schemas';
import { type StorySlide, storySlides } from './story-slides';

/** The last of a company's pictures that somebody has seen. */
export type StorySeenMark = Pick<StorySlide, 'imageId' | 'createdAt' | 'imageOrder'>;

type Position = Pick<StorySlide, 'createdAt' | 'imageOrder'>;

/** The slide to go on with; null when all have been seen. */
export function resumePoint(slides: readonly StorySlide[], mark: StorySeenMark | undefined): number | null {
  const seen = mark ? slides.findIndex(({ imageId }) => imageId === mark.imageId) : -1;
  // The picture that was seen last may have expired: then its time tells which ones are new.
  const next = !mark || seen >= 0 ? seen + 1 : slides.findIndex((slide) => isLater(slide, mark));
  return next >= 0 && next < slides.length ? next : null;
}

export function hasUnseen(group: StoryGroup, mark: StorySeenMark | undefined): boolean {
  return resumePoint(storySlides(group), mark) !== null;
}

/** A mark only moves forward: seeing a picture again gives the very same mark. */
export function advanceSeen(previous: StorySeenMark | undefined, slide: StorySlide): StorySeenMark {
  if (previous && !isLater(slide, previous)) return previous;
  const { imageId, createdAt, imageOrder } = slide;
  return { imageId, createdAt, imageOrder };
}

function isLater(a: Position, b: Position): boolean {
  return (compareTexts(a.createdAt, b.createdAt) || a.imageOrder - b.imageOrder) > 0;
}
