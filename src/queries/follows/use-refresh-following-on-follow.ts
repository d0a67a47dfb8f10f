import { useQueryClient } from '@tanstack/react-query';
import { useEffect } from 'react';

import { useContainer } from '#/container/use-container';
import { refreshAfterWrite } from '#/core/query/refresh-after-write';
import { COMPANY_PROFILES_KEY } from '#/queries/company-profile/use-company-profile';
import { FOLLOWING_FEED_KEY } from '#/queries/feed/feed-query-key';
import { FOLLOWING_STORIES_KEY } from '#/queries/stories/use-following-stories';

import { FOLLOWED_COMPANY_IDS_QUERY_KEY } from './followed-company-ids';
import { FOLLOWED_COMPANIES_QUERY_KEY } from './use-followed-companies';

const CHANGED_BY_A_FOLLOW = [
  FOLLOWING_FEED_KEY,
  FOLLOWING_STORIES_KEY,
  FOLLOWED_COMPANY_IDS_QUERY_KEY,
  FOLLOWED_COMPANIES_QUERY_KEY,
  COMPANY_PROFILES_KEY,
];

/** Reads again what depends on whom the consumer follows, once the server knows of a change. */
export function useRefreshFollowingOnFollow(enabled: boolean): void {
  const { pendingActions } = useContainer();
  const client = useQueryClient();
  useEffect(() => {
    if (!enabled) return;
    return pendingActions.onSent(({ kind }) => {
      if (kind === 'follow') void refreshAfterWrite(client, CHANGED_BY_A_FOLLOW);
    });
  }, [enabled, pendingActions, client]);
}
