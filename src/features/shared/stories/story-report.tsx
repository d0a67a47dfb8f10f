import { useState } from 'react';

import { ModerationSheet } from '#/features/shared/moderation/moderation-sheet';
import type { StoryGroup } from '#/modules/feed';
import { useModerationStore } from '#/modules/moderation';

interface StoryReportProps {
  group: StoryGroup;
  storyId: string;
  /** With whether the story was reported or its company muted here. */
  onClose: (isHidden: boolean) => void;
}

/** Where the consumer reports the story, or mutes the company. */
export function StoryReport({ group: { companyId, companyName }, storyId, onClose }: StoryReportProps) {
  // Of a company that was muted before, people see the stories all the same in its profile.
  const [before] = useState(useModerationStore.getState);
  const close = () => {
    const { reportedPostIds, mutedCompanyIds } = useModerationStore.getState();
    const isReported = storyId in reportedPostIds && !(storyId in before.reportedPostIds);
    const isMuted = companyId in mutedCompanyIds && !(companyId in before.mutedCompanyIds);
    onClose(isReported || isMuted);
  };
  return (
    <ModerationSheet
      target={{ kind: 'post', postId: storyId, companyId, companyName, isStory: true }}
      onClose={close}
    />
  );
}
