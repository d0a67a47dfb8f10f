import { compareTexts } from '#/core/compare-texts';

import { hasUnseen, type StorySeenMark } from './seen-marks';
import type { StoryGroup } from './story-schemas';

/** Companies with something new to see come first, and among them the one that published last. */
export function sortGroups(
  groups: readonly StoryGroup[],
  markOf: (companyId: string) => StorySeenMark | undefined,
): StoryGroup[] {
  return groups
    .map((group) => ({
      group,
      isSeen: !hasUnseen(group, markOf(group.companyId)),
      newest: group.stories.map(({ createdAt }) => createdAt).reduce((a, b) => (a > b ? a : b), ''),
    }))
    .sort(
      (a, b) =>
        Number(a.isSeen) - Number(b.isSeen) ||
        compareTexts(b.newest, a.newest) ||
        a.group.companyName.localeCompare(b.group.companyName),
    )
    .map(({ group }) => group);
}
