import { useMutation } from '@tanstack/react-query';

import { useContainer } from '#/container/use-container';
import { refreshAfterWrite } from '#/core/query/refresh-after-write';
import { type ContentReport, useModerationStore } from '#/modules/moderation';
import { keepPlaceWithout } from '#/queries/feed/posts-being-read';

import { MUTED_COMPANIES_QUERY_KEY } from './muted-companies';

/** Hides what was reported. Of a company the server mutes all. */
export function useReportContent() {
  const { reportContentUseCase } = useContainer();
  return useMutation({
    mutationFn: async (report: ContentReport, { client }) => {
      await reportContentUseCase.execute(report);
      const { hidePost, setMuted } = useModerationStore.getState();
      const { target } = report;
      if (target.kind === 'post') return hidePost(target.postId);
      keepPlaceWithout(target.companyId);
      setMuted(target.companyId, true);
      void refreshAfterWrite(client, [MUTED_COMPANIES_QUERY_KEY]);
    },
  });
}
