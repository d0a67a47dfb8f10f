import type { HiddenContent } from '#/modules/moderation';

import type { StoryGroup } from './story-schemas';

/** Without reported stories, muted companies and whoever has none left. What loses nothing is the very same object. */
export function withoutHiddenStories(
  groups: StoryGroup[],
  { reportedPostIds, mutedCompanyIds }: HiddenContent,
): StoryGroup[] {
  const shown = groups.flatMap((group) => {
    const stories = mutedCompanyIds[group.companyId]
      ? []
      : group.stories.filter(({ id }) => !reportedPostIds[id]);
    if (stories.length === 0) return [];
    return stories.length === group.stories.length ? group : { ...group, stories };
  });
  const isSame = shown.length === groups.length && shown.every((group, index) => group === groups[index]);
  return isSame ? groups : shown;
}
