/*
 * Checks the story helpers as plain functions: the playing order, where to resume, how a mark
 * advances, how companies are sorted and what is hidden. The fixtures name pictures by hour and
 * place, such as '09-1', so that a mark can be written down without looking up a slide.
 */
import { NOTHING_HIDDEN } from '#/modules/moderation';

import { advanceSeen, hasUnseen, resumePoint } from './seen-marks';
import { sortGroups } from './sort-groups';
import type { StoryGroup } from './story-schemas';
import { storySlides } from './story-slides';
import { withoutHiddenStories } from './without-hidden-stories';

/** Stories of one company, each by its hour and how many pictures it has. */
function group(companyId: string, stories: Record<string, number>): StoryGroup {
  return {
    companyId,
    companyName: companyId,
    companySlug: companyId,
    companyProfilePhotoBlobId: null,
    stories: Object.entries(stories).map(([hour, count]) => ({
      id: `${companyId} ${hour}`,
      createdAt: `2026-03-05T${hour}:00:00Z`,
      expiresAt: `2026-03-06T${hour}:00:00Z`,
      images: Array.from({ length: count }, (_, at) => ({ id: `${hour}-${at}`, photoBlobId: 'b' })),
    })),
  };
}

const mark = (hour: string, imageOrder: number) => ({
  imageId: `${hour}-${imageOrder}`,
  createdAt: `2026-03-05T${hour}:00:00Z`,
  imageOrder,
});

/**
 * Lists the later hour first, so the order that storySlides gives has to come from its own
 * sorting.
 */
const lumen = group('lumen', { '12': 1, '09': 3 });
const slides = storySlides(lumen);

test('the oldest story plays first, each of its pictures by itself', () => {
  expect(slides.map(({ imageId }) => imageId)).toEqual(['09-0', '09-1', '09-2', '12-0']);
});

// The picture '10-4' is no longer among the slides, so its time decides: the first slide after
// 10:00 is '12-0', at index 3.
test.each([
  ['nothing', undefined, 0],
  ['the first story', mark('09', 2), 3],
  ['everything', mark('12', 0), null],
  ['a picture that has expired', mark('10', 4), 3],
  ['a picture that was newer than all', mark('13', 0), null],
])('after %s was seen', (_, seen, next) => {
  expect(resumePoint(slides, seen)).toBe(next);
  expect(hasUnseen(lumen, seen)).toBe(next !== null);
});

test('a mark moves forward only', () => {
  const seen = mark('09', 1);
  // Identity matters, not just equality: MarkStorySeenUseCase stores a mark only when it gets
  // another object back.
  expect(advanceSeen(seen, slides[0]!)).toBe(seen);
  expect(advanceSeen(seen, slides[3]!)).toEqual(mark('12', 0));
});

test('what is new comes first, then the latest, then by name', () => {
  // 'b' and 'lumen' both published last at 12:00, so only the name separates them; 'seen' is the
  // newest of all and still goes last.
  const groups = [group('seen', { '15': 1 }), group('b', { '12': 1 }), lumen, group('late', { '14': 1 })];
  const sorted = sortGroups(groups, (companyId) => (companyId === 'seen' ? mark('15', 0) : undefined));
  expect(sorted.map(({ companyId }) => companyId)).toEqual(['late', 'b', 'lumen', 'seen']);
});

test('reported stories and muted companies are left out', () => {
  const groups = [lumen, group('brisa', { '09': 1 }), group('duna', { '09': 1 })];
  expect(withoutHiddenStories(groups, NOTHING_HIDDEN)).toBe(groups);
  const shown = withoutHiddenStories(groups, {
    reportedPostIds: { 'lumen 09': true, 'duna 09': true },
    mutedCompanyIds: { brisa: true },
  });
  expect(shown).toEqual([group('lumen', { '12': 1 })]);
});
